import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';

/** A task card with the gap below it. */
export const ROW_HEIGHT = 146;

export const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  waiting: { justifyContent: 'center' },
  body: { flex: 1, paddingHorizontal: 16, paddingTop: 16 },
  section: { alignItems: 'center', flexDirection: 'row', gap: 12, marginBottom: 16 },
  sectionTitle: { color: Colors.Orange, fontFamily: Fonts.Bold, fontSize: Fonts.Size.Normal },
  greyTitle: { color: Colors.LIGHT_GREY_TEXT },
  rule: { backgroundColor: Colors.Orange, flex: 1, height: 1 },
  greyRule: { backgroundColor: Colors.LIGHT_GREY_TEXT },
  taskLabel: { color: Colors.LIGHT_GREY_TEXT, fontFamily: Fonts.Regular, fontSize: Fonts.Size.Large },
  taskId: { color: Colors['BLACK-100'], fontFamily: Fonts.Bold },
});
