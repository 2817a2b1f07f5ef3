import { useState } from 'react';
import { ScrollView, Text, TouchableOpacity } from 'react-native';
import { Popup } from '@/components/reusable/Popup';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { ChevronIcon } from '@/components/theme/icons';
import { getStateTitle } from '@/orders/components/orderCardRules';
import { ORDER_HISTORY_TEST_IDS } from '../texts';
import { styles } from './OrderHistory.styles';

interface Props {
  choice: string;
  jobStates: string[];
  isDisabled: boolean;
  onChoose: (state: string) => void;
}

/** Narrows the page to orders in one state. */
export function OrderHistoryDropdown({ choice, jobStates, isDisabled, onChoose }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  // Until the states are fetched, the current choice is the only one.
  const choices = jobStates.length > 0 ? jobStates : [choice];
  return (
    <>
      <TouchableOpacity
        accessibilityRole="button"
        aria-expanded={isOpen}
        disabled={isDisabled}
        onPress={() => setIsOpen(true)}
        style={[styles.dropdown, isDisabled && styles.disabled]}
        testID={ORDER_HISTORY_TEST_IDS.ORDER_DROPDOWN}
      >
        <Text style={styles.dropdownText}>{getStateTitle(choice)}</Text>
        <ChevronIcon color={COLOR_TOKENS.TEXTS.HIGH_EMPHASIS} height={16} style={styles.chevron} width={16} />
      </TouchableOpacity>
      <Popup isVisible={isOpen} onClose={close}>
        <ScrollView style={styles.choices}>
          {choices.map((state) => {
            const isChosen = state === choice;
            return (
              <TouchableOpacity
                accessibilityRole="button"
                aria-selected={isChosen}
                key={state}
                onPress={() => {
                  onChoose(state);
                  close();
                }}
                style={[styles.choice, isChosen && styles.chosen]}
                testID={ORDER_HISTORY_TEST_IDS.ORDER_JOB_POPUP_STATE}
              >
                <Text style={[styles.choiceText, isChosen && styles.chosenText]}>{getStateTitle(state)}</Text>
              </TouchableOpacity>
            );
          })}
        </ScrollView>
      </Popup>
    </>
  );
}
