import type { ReactNode } from 'react';
import { Text, TouchableOpacity, View } from 'react-native';
import { ArrowIcon } from '@/components/theme/icons';
import { CachedImage } from '../CachedImage';
import { TEST_IDS } from '../testIds';
import { styles } from './InsightViewCard.styles';

export interface InsightViewCardProps {
  imageUrl?: string | null;
  icon?: ReactNode;
  headerText?: string;
  title?: string | null;
  ctaText?: string;
  goToPress?: () => void;
}

export function InsightViewCard({
  imageUrl,
  icon,
  headerText,
  title,
  ctaText,
  goToPress,
}: InsightViewCardProps) {
  const ids = TEST_IDS.INSIGHT_VIEW_CARD;
  return (
    <View style={styles.card} testID={ids.MAIN}>
      <View style={styles.pictureColumn}>
        <CachedImage resizeMode="cover" style={styles.picture} url={imageUrl} />
      </View>
      <View style={styles.texts}>
        <View style={styles.headerLine}>
          {icon}
          <Text numberOfLines={1} style={styles.headerText}>
            {headerText}
          </Text>
        </View>
        <Text numberOfLines={3} style={styles.title}>
          {title}
        </Text>
        <TouchableOpacity
          accessibilityRole="button"
          hitSlop={12}
          onPress={goToPress}
          style={styles.cta}
          testID={ids.CTA}
        >
          <Text style={styles.ctaText}>{ctaText}</Text>
          <View style={styles.arrowDisc}>
            <ArrowIcon height={10} style={styles.arrow} width={10} />
          </View>
        </TouchableOpacity>
      </View>
    </View>
  );
}
