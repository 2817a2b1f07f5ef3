import { StyleSheet, Text, View } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { TickIcon } from '@/components/theme/icons';
import { bodyFont, headerH4Font } from '@/components/theme/typography';

interface FullScreenNudgeProps {
  nudgeText: string;
  nudgeSummary?: string;
}

/** Tells that something is done. The screen that shows this message hides it again. */
export const FullScreenNudge = ({ nudgeText, nudgeSummary }: FullScreenNudgeProps) => (
  <View accessibilityLiveRegion="polite" style={styles.layer}>
    <View style={styles.card}>
      <View style={styles.badge}>
        <TickIcon color={Colors.WHITE} height={40} width={40} />
      </View>
      <Text style={styles.text}>{nudgeText}</Text>
      {nudgeSummary && <Text style={styles.summary}>{nudgeSummary}</Text>}
    </View>
  </View>
);

const BADGE = 72;

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    backgroundColor: '#E9E9EBF2',
    justifyContent: 'center',
    padding: 24,
    zIndex: 10,
  },
  card: {
    alignItems: 'center',
    backgroundColor: Colors.WHITE,
    borderRadius: 16,
    paddingBottom: 32,
    paddingHorizontal: 24,
  },
  badge: {
    alignItems: 'center',
    backgroundColor: COLOR_TOKENS.PRIMARY.GREEN_1,
    borderRadius: BADGE / 2,
    height: BADGE,
    justifyContent: 'center',
    marginTop: -BADGE / 2,
    width: BADGE,
  },
  text: { ...headerH4Font(COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS), marginTop: 20, textAlign: 'center' },
  summary: {
    ...bodyFont(undefined, COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS),
    marginTop: 8,
    textAlign: 'center',
  },
});
