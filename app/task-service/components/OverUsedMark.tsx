import { useState } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { WarningTriangleIcon } from '@/components/theme/icons';
import { elevate } from '@/components/theme/layout';
import { typographyStyles } from '@/components/theme/typography';

interface OverUsedMarkProps {
  /** A tap shows or hides it. */
  message?: string | null;
  /** The edge that mark and message share; the message is the wider one. */
  edge?: 'left' | 'right';
}

/** Marks a location at which more units lie than it has room for. */
export function OverUsedMark({ message, edge = 'left' }: OverUsedMarkProps) {
  const [isMessageShown, setMessageShown] = useState(false);
  return (
    <View>
      {isMessageShown && Boolean(message) && (
        <View style={[styles.tooltip, { [edge]: 0 }]}>
          <Text style={styles.message}>{message}</Text>
          <View style={[styles.pointer, { [edge]: 16 }]} />
        </View>
      )}
      <TouchableOpacity
        accessibilityRole="button"
        hitSlop={14}
        onPress={() => setMessageShown(!isMessageShown)}
        style={styles.mark}
      >
        <WarningTriangleIcon color={Colors.RED_OVERUSED} height={13} width={13} />
        <Text style={styles.text}>{' Over Used'}</Text>
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  mark: {
    alignItems: 'center',
    borderBottomWidth: 1,
    borderColor: Colors.RED_OVERUSED,
    borderStyle: 'dashed',
    flexDirection: 'row',
  },
  text: { ...typographyStyles.smallTextMedium, color: Colors.RED_OVERUSED },
  tooltip: {
    ...elevate(4),
    backgroundColor: Colors.WHITE,
    borderColor: Colors.SEPERAOR_BORDER,
    borderRadius: 4,
    borderWidth: 1,
    bottom: 26,
    padding: 8,
    position: 'absolute',
    width: 160,
    zIndex: 2,
  },
  message: { ...typographyStyles.smallTextRegular, color: Colors.DARK_GREY_TITLE },
  pointer: {
    backgroundColor: Colors.WHITE,
    borderBottomWidth: 1,
    borderColor: Colors.SEPERAOR_BORDER,
    borderRightWidth: 1,
    bottom: -5,
    height: 9,
    position: 'absolute',
    transform: [{ rotate: '45deg' }],
    width: 9,
  },
});
