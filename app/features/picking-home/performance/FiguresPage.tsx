import type { ReactNode } from 'react';
import { FlatList, type ListRenderItem, Text, TouchableOpacity, View } from 'react-native';
import { AwaitedData } from '@/components/reusable/AwaitedData';
import { Colors } from '@/components/theme/colors';
import { BackArrowIcon } from '@/components/theme/icons';
import { LightStatusBar } from '@/components/theme/LightStatusBar';
import { Image, type ImageProps } from '@/platform/Image';
import { LinearGradient } from '@/platform/LinearGradient';
import { styles } from './FiguresPage.styles';

interface Props<Row> {
  image: ImageProps['source'];
  imageStyle: ImageProps['style'];
  title: string;
  caption: string;
  /** What stands between the heading and the months. */
  children: ReactNode;
  rows: readonly Row[];
  renderRow: ListRenderItem<Row>;
  keyExtractor: (row: Row, index: number) => string;
  goBack: () => void;
  isAwaited: boolean;
  tryAgain?: () => void;
  testID: string;
}

/** The frame of the performance and the incentive screen: a heading, sections, and the months below. */
export const FiguresPage = <Row,>({ title, caption, children, ...page }: Props<Row>) => (
  <View style={styles.screen}>
    <LightStatusBar color={Colors.VOILET_GRADIENT[0]} />
    <LinearGradient
      colors={Colors.VOILET_GRADIENT}
      end={{ x: 0, y: 0.3 }}
      start={{ x: 0, y: 0 }}
      style={styles.ground}
      testID={page.testID}
    >
      <TouchableOpacity
        accessibilityLabel="Back"
        accessibilityRole="button"
        onPress={page.goBack}
        style={styles.back}
      >
        <BackArrowIcon height={26} width={26} />
      </TouchableOpacity>
      <FlatList
        contentContainerStyle={styles.content}
        data={page.rows}
        keyExtractor={page.keyExtractor}
        ListHeaderComponent={
          <>
            <View style={styles.heading}>
              <Image contentFit="contain" source={page.image} style={page.imageStyle} />
              <Text accessibilityRole="header" style={styles.title}>
                {title}
              </Text>
              <Text style={styles.caption}>{caption}</Text>
            </View>
            {page.isAwaited ? (
              <AwaitedData titleColor={Colors.DarkBlue} tryAgain={page.tryAgain} />
            ) : (
              children
            )}
          </>
        }
        renderItem={page.renderRow}
        showsVerticalScrollIndicator={false}
      />
    </LinearGradient>
  </View>
);
