import { type ReactNode, useState } from 'react';
import {
  Animated,
  type StyleProp,
  StyleSheet,
  Text,
  TouchableOpacity,
  TouchableWithoutFeedback,
  View,
  type ViewStyle,
} from 'react-native';
import { backdropColor, slideFrom, useProgress } from '@/components/reusable/animations';
import { RadioButton } from '@/components/reusable/RadioButton/RadioButton';
import { TEST_IDS } from '@/components/reusable/testIds';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { useClearOfToast } from '@/components/theme/toastPlace';
import { BUTTON_TEXTS, TEXTS } from '@/core/texts/texts';
import { useTimeout } from '@/core/utils/timerHooks';
import type { ItemDetailsCardProps } from '../ItemDetailsCard';
import { styles } from './BottomConfirmationPrompt.styles';
import { PromptItemCard, type PromptItemCardProps } from './PromptItemCard';

const SLIDE_IN_MS = 100;
const CLOSE_AFTER_IN_MS = 200;
const HIDDEN_OFFSET = 500;
const HEIGHT = 300;

export const REPORT_ITEM_OPTIONS = [TEXTS.ITEMS_MISSING, TEXTS.ITEMS_DAMAGED] as const;

const TEST_ID = TEST_IDS.BOTTOM_CONFIRMATION_PROMPT;

type CardProps = Omit<ItemDetailsCardProps, 'children'>;

/** With `item`, the props of `ItemDetailsCard` can be given, too. They override what `item` says. */
export interface BottomConfirmationPromptProps extends CardProps, Omit<PromptItemCardProps, 'item'> {
  /** The message. */
  children?: ReactNode;
  titleStyle?: StyleProp<ViewStyle>;
  /** With `showReportIssueCheckbox`, gets the chosen reason and whether it means damaged units. */
  onConfirm?: (reason?: string, isDamaged?: boolean) => void;
  /** Comes once the prompt has slid away, after "go back" or a tap beside it. */
  onClose?: () => void;
  isProcessing?: boolean;
  submitButtonTitle?: string;
  goBackButtonTitle?: string;
  showSingleBtn?: boolean;
  buttonStyles?: StyleProp<ViewStyle>;
  item?: PromptItemCardProps['item'];
  showReportIssueCheckbox?: boolean;
  customRadioOptions?: ReactNode;
  onReportIssue?: () => void;
  scanNewLocationConfirmationText?: string;
  containerStyles?: StyleProp<ViewStyle>;
  customBackdropStyles?: StyleProp<ViewStyle>;
}

/** A question that slides up, with the item's card if there is an `item`, and takes the worker's answer. */
export function BottomConfirmationPrompt({
  children,
  titleStyle,
  onConfirm,
  onClose,
  isProcessing = false,
  submitButtonTitle = BUTTON_TEXTS.CONFIRM,
  goBackButtonTitle = BUTTON_TEXTS.GO_BACK,
  showSingleBtn = false,
  buttonStyles,
  item,
  showReportIssueCheckbox = false,
  customRadioOptions,
  onReportIssue,
  scanNewLocationConfirmationText,
  containerStyles,
  customBackdropStyles,
  ...cardProps
}: BottomConfirmationPromptProps) {
  const [isOpen, setOpen] = useState(true);
  const [reason, setReason] = useState<string>(TEXTS.ITEMS_MISSING);
  const progress = useProgress(isOpen, { upInMs: SLIDE_IN_MS });
  const clearOfToast = useClearOfToast();
  useTimeout(() => onClose?.(), isOpen ? null : CLOSE_AFTER_IN_MS);

  const close = () => {
    if (!isProcessing) setOpen(false);
  };
  const confirm = () => {
    if (showReportIssueCheckbox) onConfirm?.(reason, reason === TEXTS.ITEMS_DAMAGED);
    else onConfirm?.();
  };
  const hasOwnHeight = StyleSheet.flatten(containerStyles)?.height !== undefined;

  return (
    <View style={styles.layer} testID={TEST_ID.VIEW}>
      <TouchableWithoutFeedback
        accessibilityLabel="Close"
        accessibilityRole="button"
        onPress={close}
        testID={TEST_ID.BACKDROP}
      >
        <Animated.View
          style={[styles.backdrop, { backgroundColor: backdropColor(progress) }, customBackdropStyles]}
        />
      </TouchableWithoutFeedback>
      <Animated.View
        ref={clearOfToast}
        style={[
          styles.panel,
          !hasOwnHeight && { minHeight: HEIGHT },
          { transform: [{ translateY: slideFrom(progress, HIDDEN_OFFSET) }] },
          containerStyles,
        ]}
      >
        <View style={[styles.message, titleStyle]}>{children}</View>
        {item && <PromptItemCard item={item} {...cardProps} />}
        {showReportIssueCheckbox && (
          <View accessibilityRole="radiogroup" style={styles.reasons}>
            {REPORT_ITEM_OPTIONS.map((option) => (
              <RadioButton
                isSelected={option === reason}
                key={option}
                onChange={() => setReason(option)}
                title={option}
              />
            ))}
          </View>
        )}
        {customRadioOptions}
        {onReportIssue && (
          <TouchableOpacity accessibilityRole="link" onPress={onReportIssue} style={styles.reportIssue}>
            <Text style={styles.reportIssueText}>Don't have more units? Report issue here</Text>
          </TouchableOpacity>
        )}
        {Boolean(scanNewLocationConfirmationText) && (
          <Text style={styles.newLocation}>{scanNewLocationConfirmationText}</Text>
        )}
        <View style={styles.buttons}>
          {!showSingleBtn && (
            <Button
              defaultColor={Colors.GRAY_20}
              onPress={close}
              style={[styles.button, buttonStyles]}
              testId={TEST_ID.GO_BACK}
              textStyle={styles.goBackText}
              title={goBackButtonTitle}
            />
          )}
          <Button
            defaultColor={Colors.Orange}
            disabled={isProcessing}
            onPress={confirm}
            style={[styles.button, showSingleBtn && styles.onlyButton, buttonStyles]}
            testId={TEST_ID.CONFIRM}
            title={submitButtonTitle}
          />
        </View>
      </Animated.View>
    </View>
  );
}
