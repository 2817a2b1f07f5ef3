import { StyleSheet, Text, View } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontSizeDLS } from '@/components/theme/fonts';
import { ExpiredIcon, TimerIcon } from '@/components/theme/icons';
import { bodyFont } from '@/components/theme/typography';
import type { TimeLeft } from '@/core/utils/dateUtils';
import { LinearGradient } from '@/platform/LinearGradient';

const ONE_HOUR = 3600;

const LAST_HOUR = {
  color: COLOR_TOKENS.COMMS.NEGATIVE,
  background: ['rgba(255, 236, 239, 0)', '#FFECEF'],
} as const;
const LATER = {
  color: COLOR_TOKENS.COMMS.WARNING,
  background: ['rgba(255, 240, 205, 0.00)', '#FFF0CD'],
} as const;
const EXPIRED_TEXT = 'Expired';
const EXPIRED = { color: Colors.WHITE, background: ['rgba(250, 60, 90, 0.00)', '#FA3C5A'] } as const;

function lookFor(secondsLeft: number) {
  if (secondsLeft <= 0) return EXPIRED;
  return secondsLeft <= ONE_HOUR ? LAST_HOUR : LATER;
}

interface Props {
  prExpiryTimer: TimeLeft;
  /** Gets the width that the badge takes from the card. */
  onWidth?: (width: number) => void;
}

/** Time left as it was when the list was fetched; it runs no clock. */
export function ExpiryStaticTimer({ prExpiryTimer, onWidth }: Props) {
  const look = lookFor(prExpiryTimer.time_left_in_seconds);
  const isExpired = look === EXPIRED;
  return (
    <LinearGradient
      colors={look.background}
      end={{ x: 1, y: 0 }}
      onLayout={({ nativeEvent }) => onWidth?.(nativeEvent.layout.width)}
      start={{ x: 0, y: 0 }}
      style={styles.badge}
    >
      {isExpired ? (
        <ExpiredIcon height={22} width={22} />
      ) : (
        <View style={[styles.disc, { backgroundColor: look.color }]}>
          <TimerIcon color={Colors.WHITE} height={16} width={16} />
        </View>
      )}
      <Text style={[styles.text, { color: look.color }]}>
        {isExpired ? EXPIRED_TEXT : prExpiryTimer.formatted_time}
      </Text>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    borderBottomRightRadius: 4,
    bottom: 0,
    flexDirection: 'row',
    gap: 6,
    paddingHorizontal: 12,
    paddingLeft: 32,
    paddingVertical: 6,
    position: 'absolute',
    right: 0,
  },
  disc: { alignItems: 'center', borderRadius: 11, height: 22, justifyContent: 'center', width: 22 },
  text: bodyFont(FontSizeDLS.BODY_B1.SIZE),
});
