import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { Popup } from '@/components/reusable/Popup';
import { ReusableButton } from '@/components/reusable/ReusableButton';
import { WarningMarkRound } from '@/components/theme/illustrations';
import { getCdnImageURL } from '@/core/texts/resources';
import { DateFormat, formatDate } from '@/core/utils/dateUtils';
import dayjs from '@/core/utils/dayjs';
import { format } from '@/core/utils/stringUtils';
import { IMAGE_ASSETS } from '../constants';
import { ORDER_PICKING_TEST_IDS } from '../testIds';
import { ORDER_PICKING_TEXTS } from '../texts';
import { EFEFONudgeType } from '../types';
import { styles } from './FEFONudges.styles';
import type { FEFONudge } from './scanContext';

const TEST_ID = ORDER_PICKING_TEST_IDS.FEFO_NUDGE;
const { SCAN_AGAIN, SCAN_OLDER_BATCH, FROM_THE_BIN } = ORDER_PICKING_TEXTS;

interface NudgeProps {
  onClose: () => void;
}

const WarningIcon = () => <WarningMarkRound height={42} width={42} />;

const Nudge = ({
  onClose,
  buttonText,
  children,
}: NudgeProps & { buttonText: string; children: ReactNode }) => (
  <Popup extraStyles={styles.card} hideCloseCTA isVisible onClose={onClose}>
    {children}
    <ReusableButton
      customStyles={styles.button}
      onPress={onClose}
      testId={TEST_ID.FEFO_NUDGE_CTA}
      title={buttonText}
    />
  </Popup>
);

const Instruction = ({ image, text, testID }: { image: string; text: string; testID: string }) => (
  <View style={styles.instruction}>
    <View testID={testID}>
      <CachedImage style={styles.picture} url={getCdnImageURL(image)} />
    </View>
    <View style={styles.instructionTexts}>
      <Text style={styles.strongText}>{text}</Text>
      <Text style={styles.text}>{FROM_THE_BIN}</Text>
    </View>
  </View>
);

/** The scanned unit is too old to be sold. */
const ExpiryNudge = ({ onClose }: NudgeProps) => (
  <Nudge buttonText={SCAN_AGAIN} onClose={onClose}>
    <WarningIcon />
    <Text accessibilityRole="header" style={styles.title}>
      {ORDER_PICKING_TEXTS.EXPIRED_ITEM_SCANNED}
    </Text>
    <Instruction
      image={IMAGE_ASSETS.REMOVE_ITEM_FROM_BIN_IMAGE}
      testID={TEST_ID.REMOVE_ITEM_IMAGE}
      text={ORDER_PICKING_TEXTS.REMOVE_THE_ITEM}
    />
    <Instruction
      image={IMAGE_ASSETS.SCAN_ANOTHER_LOCATION_IMAGE}
      testID={TEST_ID.SCAN_ANOTHER_ITEM_IMAGE}
      text={ORDER_PICKING_TEXTS.SCAN_ANOTHER_ITEM}
    />
  </Nudge>
);

/** Older units are to be sold first. */
const NudgeWithoutPkgDate = ({ onClose }: NudgeProps) => (
  <Nudge buttonText={SCAN_OLDER_BATCH} onClose={onClose}>
    <WarningIcon />
    <Text accessibilityRole="header" style={styles.title}>
      {ORDER_PICKING_TEXTS.ITEM_BELONGS_TO_NEWER}
    </Text>
    <Text style={[styles.text, styles.centred]}>{ORDER_PICKING_TEXTS.PLEASE_PRIORITIZE}</Text>
  </Nudge>
);

/** The weekday after a batch's expiry date, as the nudge shows it: from 1 for Monday to 7 for Sunday. */
const getBatchDay = (expiryDate: string) => (expiryDate ? dayjs(expiryDate).day() + 1 : '');

const NudgeWithPkgDate = ({
  onClose,
  maxExpDate,
  maxPkgDate,
}: NudgeProps & NonNullable<FEFONudge['data']>) => (
  <Nudge buttonText={SCAN_AGAIN} onClose={onClose}>
    <View style={styles.band}>
      <WarningIcon />
      <Text accessibilityRole="header" style={styles.title}>
        {ORDER_PICKING_TEXTS.WRONG_BATCH_SCANNED}
      </Text>
    </View>
    <View style={styles.batchDay}>
      <Text style={styles.batchDayText}>{getBatchDay(maxExpDate)}</Text>
    </View>
    <Text style={[styles.text, styles.centred]}>
      {format(
        ORDER_PICKING_TEXTS.PLEASE_PICK_ITEM_WITH_PACKAGING,
        formatDate(maxPkgDate, DateFormat.YYYY_MM_DD, DateFormat.DD_MM_YYYY),
      )}
    </Text>
  </Nudge>
);

/** Why a unit that fits the order was refused all the same. */
export function FEFONudgeView({ nudge, onClose }: NudgeProps & { nudge: FEFONudge }) {
  switch (nudge.nudgeType) {
    case EFEFONudgeType.EXPIRY_NUDGE:
      return <ExpiryNudge onClose={onClose} />;
    case EFEFONudgeType.NEW_BATCH_NUDGE_WITHOUT_PACKAGING_DATE:
      return <NudgeWithoutPkgDate onClose={onClose} />;
    case EFEFONudgeType.NEW_BATCH_NUDGE_WITH_PACKAGING_DATE:
      return nudge.data ? <NudgeWithPkgDate {...nudge.data} onClose={onClose} /> : null;
  }
}
