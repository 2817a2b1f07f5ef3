import { StyleSheet } from 'react-native';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  footer: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    minHeight: 44,
    paddingHorizontal: 12,
  },
  action: { alignItems: 'center', flexDirection: 'row', gap: 6, minHeight: 44, paddingRight: 16 },
  actionText: bodyFont(FontSizeDLS.BODY_B2.SIZE, COLOR_TOKENS.PRIMARY.ORANGE_1),
  outcome: { alignItems: 'center', flexDirection: 'row', gap: 6 },
  outcomeText: bodyFont(FontSizeDLS.BODY_B2.SIZE, COLOR_TOKENS.COMMS.POSITIVE),
  removedText: { color: COLOR_TOKENS.COMMS.NEGATIVE },
  confirm: { marginVertical: 8, paddingHorizontal: 16, paddingVertical: 12 },
});
