import { StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { ResourceURL } from '@/core/texts/resources';
import { ORDER_SUMMARY_TEXTS } from '../../texts';

export const PerishableBadge = ({ text }: { text?: string }) => (
  <View style={styles.chip}>
    <CachedImage style={styles.icon} url={ResourceURL.PERISHABLE_ICON_BADGE} />
    <Text style={styles.text}>{text || ORDER_SUMMARY_TEXTS.PERISHABLE}</Text>
  </View>
);

const styles = StyleSheet.create({
  chip: {
    alignItems: 'center',
    alignSelf: 'flex-start',
    backgroundColor: Colors.LIGHT_BLUE_PICKER_BG,
    borderRadius: 4,
    flexDirection: 'row',
    gap: 4,
    marginVertical: 4,
    paddingHorizontal: 6,
    paddingVertical: 2,
  },
  icon: { height: 20, width: 20 },
  text: { ...typographyStyles.smallTextBold, color: Colors.SKY_BLUE },
});
