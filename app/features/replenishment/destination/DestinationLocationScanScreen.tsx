import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ErrorModal } from '@/components/reusable/ErrorModal';
import { HalfCard } from '@/components/reusable/HalfCard';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { HiddenInputWithoutDebounce } from '@/components/reusable/HiddenInput';
import { ItemCard } from '@/components/reusable/ItemCard';
import { SuccessPopup } from '@/components/reusable/SuccessPopup';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont, headerH2Font } from '@/components/theme/typography';
import { BatchDateType } from '@/core/texts/skuVocabulary';
import { format } from '@/core/utils/stringUtils';
import { LocationScanPanel } from '../components/LocationScanPanel';
import { REPLENISHMENT_FLOW_TEST_IDS } from '../testIds';
import { REPLENISHMENT_FLOW_TEXTS } from '../texts';
import {
  EReplenishmentDestinationScanningScreenModals,
  useDestinationLocationScanScreenViewController,
} from './useDestinationLocationScanScreenViewController';

const TEXTS = REPLENISHMENT_FLOW_TEXTS;
const TEST_ID = REPLENISHMENT_FLOW_TEST_IDS.SCREEN_5_DESTINATION_LOCATION_SCAN_SCREEN;
const { UNKNOWN_LOCATION_SCANNED, CONFIRM_DESTINATION_LOCATION_HALF_CARD, SUCCESS_POPUP } =
  EReplenishmentDestinationScanningScreenModals;
const CONFIRM_HEIGHT = 500;

const ignoreTap = () => {};

interface ConfirmCardProps {
  locationId: string;
  isCompletedTask: boolean;
  loader: boolean;
  onConfirm: () => void;
  closeModal: () => void;
  /** The item's card. */
  children: ReactNode;
}

function ConfirmCard({
  locationId,
  isCompletedTask,
  loader,
  onConfirm,
  closeModal,
  children,
}: ConfirmCardProps) {
  const confirm = { title: TEXTS.CONFIRM, onPress: onConfirm };
  const buttons = isCompletedTask
    ? {
        firstCta: {
          ...confirm,
          isDisabled: loader,
          backgroundColor: COLOR_TOKENS.PRIMARY.ORANGE_1,
          textColor: Colors.WHITE,
        },
        onHalfCardHideHandler: ignoreTap,
      }
    : {
        firstCta: { title: TEXTS.GO_BACK, onPress: closeModal, isDisabled: loader },
        secondCta: { ...confirm, isLoading: loader },
        onHalfCardHideHandler: loader ? ignoreTap : closeModal,
      };
  return (
    <HalfCard
      height={CONFIRM_HEIGHT}
      subTitle={locationId}
      subTitleStyle={styles.location}
      title={TEXTS.REPLENISHMENT_LOCATION}
      {...buttons}
    >
      <View style={styles.item}>{children}</View>
    </HalfCard>
  );
}

/** Ends a replenishment: the location that gets the units is scanned and confirmed. */
export function DestinationLocationScanScreen() {
  const destination = useDestinationLocationScanScreenViewController();
  const { locationId, modal, closeModal, isCompletedTask } = destination;
  // How many units were moved isn't known for a task whose inventory was moved earlier.
  const outcome = isCompletedTask
    ? format(TEXTS.TASK_FOR_LOCATION_IS_COMPLETE, locationId)
    : `${destination.userEnteredQty}${TEXTS.QTY_HAVE_BEEN_REPLENISHED_IN}${locationId}`;
  return (
    <View style={styles.screen}>
      {destination.isFocused && destination.enableScan && (
        <HiddenInputWithoutDebounce onScanned={destination.onScan} />
      )}
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        onAction1={destination.onBack}
        subTitle={destination.headerSubTitle}
        title={TEXTS.SCAN_REPLENISHMENT_LOCATION}
      />
      <View style={styles.body} testID={TEST_ID.MAIN}>
        {modal !== SUCCESS_POPUP && <LocationScanPanel locationId={locationId} />}
      </View>
      <ErrorModal
        ctaText={TEXTS.OKAY_GOT_IT}
        errorDescription={format(TEXTS.PLEASE_SCAN_LOCATION_TO_COMPLETE_REPLENISHMENT, locationId)}
        errorMessage={TEXTS.WRONG_LOCATION_SCANNED}
        onClose={closeModal}
        show={modal === UNKNOWN_LOCATION_SCANNED}
      />
      {modal === CONFIRM_DESTINATION_LOCATION_HALF_CARD && (
        <ConfirmCard
          closeModal={closeModal}
          isCompletedTask={isCompletedTask}
          loader={destination.loader}
          locationId={locationId}
          onConfirm={destination.onConfirm}
        >
          <ItemCard
            date={{ date: destination.expiryDate, dateType: BatchDateType.EXPIRY }}
            enableShadow
            imageUrl={destination.image}
            qty={isCompletedTask ? undefined : destination.quantity}
            title={destination.productName}
            variant={destination.variant}
          />
        </ConfirmCard>
      )}
      <SuccessPopup
        containerStyles={styles.success}
        isVisible={modal === SUCCESS_POPUP}
        subtitle={
          <Text style={styles.outcome} testID={TEST_ID.SUCCESS_POPUP}>
            {outcome}
          </Text>
        }
        title={TEXTS.DONE}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  body: { backgroundColor: Colors.DarkBlue, flex: 1 },
  location: { ...headerH2Font(COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS), letterSpacing: 4, lineHeight: 32 },
  item: { padding: 16 },
  success: { backgroundColor: Colors.TRANSPARENT_WHITE_BACKGROUND },
  outcome: {
    ...bodyFont(
      FontSizeDLS.BODY_B1.SIZE,
      COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS,
      FontFamily.Gilroy.Regular,
    ),
    lineHeight: 22,
    paddingBottom: 24,
    paddingHorizontal: 24,
    textAlign: 'center',
  },
});
