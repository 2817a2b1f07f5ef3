import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont } from '@/components/theme/typography';
import { IPrimarySkillType, IUserStatus, type LoggedInUser } from '@/core/session/authTypes';
import { PICKING_TEST_IDS } from '@/orders/testIds';

interface Props {
  user: Pick<LoggedInUser, 'role' | 'status' | 'primarySkillType'> | null;
}

/** Whether the picker is free, and as what he works. */
export const PickerStatus = memo(({ user }: Props) => {
  if (!user?.role) return null;
  const isPharmacist = user.primarySkillType === IPrimarySkillType.PHARMACIST;
  return (
    <View style={styles.pill} testID={PICKING_TEST_IDS.PICKER_STATUS}>
      <View style={[styles.dot, user.status === IUserStatus.BUSY && styles.busy]} />
      <Text style={styles.text}>
        {(isPharmacist ? IPrimarySkillType.PHARMACIST : user.role).toUpperCase()}
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({
  pill: {
    alignItems: 'center',
    backgroundColor: Colors.WHITE,
    borderColor: COLOR_TOKENS.DISABLED.SLATE_ALPHA_15,
    borderRadius: 16,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 6,
    height: 32,
    paddingHorizontal: 10,
  },
  dot: { backgroundColor: COLOR_TOKENS.COMMS.POSITIVE, borderRadius: 6, height: 12, width: 12 },
  busy: { backgroundColor: COLOR_TOKENS.SECONDARY.RED_1 },
  text: {
    ...bodyFont(FontSizeDLS.BODY_B3.SIZE, COLOR_TOKENS.TEXTS.HIGH_EMPHASIS, FontFamily.Gilroy.Bold),
    lineHeight: 16,
  },
});
