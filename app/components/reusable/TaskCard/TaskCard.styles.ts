import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';

const bottomText = {
  color: Colors.LIGHT_GREY_TEXT,
  fontFamily: Fonts.Regular,
  fontSize: Fonts.Size.Small,
  lineHeight: 18,
};

export const styles = StyleSheet.create({
  card: {
    backgroundColor: Colors.WHITE,
    borderRadius: 4,
    height: 130,
    marginBottom: 16,
    overflow: 'hidden',
  },
  tallCard: { height: 152 },
  touchable: { flex: 1 },
  content: { flex: 1, justifyContent: 'space-between', margin: 16, marginBottom: 12 },
  label: {
    alignSelf: 'flex-start',
    borderRadius: 4,
    maxWidth: '50%',
    paddingHorizontal: 8,
    paddingVertical: 4,
  },
  labelText: { color: Colors.WHITE, fontFamily: Fonts.Bold, fontSize: Fonts.Size.Normal },
  middleText: { color: Colors['BLACK-100'], fontFamily: Fonts.Bold, fontSize: Fonts.Size.Large },
  bottomText,
  strongBottomText: {
    color: Colors['BLACK-100'],
    fontFamily: Fonts.Bold,
    fontSize: Fonts.Size.Normal,
    lineHeight: 18,
  },
  bottomLine: { alignItems: 'flex-end', flexDirection: 'row', gap: 8 },
  leftBottom: { flex: 1 },
  rightTop: { position: 'absolute', right: 0, top: 0 },
});
