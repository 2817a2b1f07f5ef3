import { useState } from 'react';
import { ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { BottomSheet } from '@/components/reusable/BottomSheet';
import { Checkbox } from '@/components/reusable/Checkbox';
import { DateInput } from '@/components/reusable/DateInput';
import { ReusableButton } from '@/components/reusable/ReusableButton';
import { ScreenWindow } from '@/components/reusable/ScreenWindow';
import { Fonts } from '@/components/theme/fonts';
import type { StoreInfo } from '@/core/session/authTypes';
import { getStoreAddress } from '@/core/session/userRules';
import dayjs from '@/core/utils/dayjs';
import type { OrderHistoryFilters } from '@/orders/types';
import { HISTORY_DATE } from '../constants';
import { ORDER_HISTORY_TEST_IDS, ORDER_HISTORY_TEXTS } from '../texts';
import { styles } from './OrderHistory.styles';
import { FILTER_DATE_KEYS, type FilterDateKey } from './useOrderHistoryDashboardController';

const SHARE_OF_SCREEN = 0.8;

const toDate = (day: string) => dayjs(day, HISTORY_DATE).toDate();

interface DateProps {
  label: string;
  day: string;
  minimumDate?: Date;
  onChange: (date: Date) => void;
  testId: string;
}

function FilterDateInput({ label, day, minimumDate, onChange, testId }: DateProps) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={styles.date} testID={testId}>
      <DateInput
        date={toDate(day)}
        label={label}
        maximumDate={new Date()}
        minimumDate={minimumDate}
        onDateChange={(_event, date) => {
          setIsOpen(false);
          if (date) onChange(date);
        }}
        onPress={() => setIsOpen(true)}
        show={isOpen}
        value={day}
      />
    </View>
  );
}

interface Props {
  isOpen: boolean;
  onClose: () => void;
  currentFilter: OrderHistoryFilters;
  storeInfo: StoreInfo[];
  updateDate: (date: Date, key: FilterDateKey) => void;
  updateStoreId: (storeId: string, isTicked: boolean) => void;
  updateFilter: () => void;
}

/** Days and stores whose orders are listed. */
export function OrderHistoryFilterContainer({ isOpen, onClose, currentFilter, storeInfo, ...update }: Props) {
  const { height } = useWindowDimensions();
  const { fromDate, toDate: lastDate, storeIds } = currentFilter;
  return (
    <ScreenWindow onRequestClose={onClose} transparent visible={isOpen}>
      <BottomSheet containerStyles={{ height: SHARE_OF_SCREEN * height }} onClose={onClose} onExpand={isOpen}>
        <View style={[styles.sheet, styles.sheetScroll]}>
          <ScrollView showsVerticalScrollIndicator={false} style={styles.sheetScroll}>
            <Text style={styles.sheetTitle}>{ORDER_HISTORY_TEXTS.DATE_RANGE}</Text>
            <View style={styles.dates}>
              <FilterDateInput
                day={fromDate}
                label={ORDER_HISTORY_TEXTS.START_DATE}
                onChange={(date) => update.updateDate(date, FILTER_DATE_KEYS.FROM_DATE)}
                testId={ORDER_HISTORY_TEST_IDS.START_DATE_FILTER}
              />
              <FilterDateInput
                day={lastDate}
                label={ORDER_HISTORY_TEXTS.LAST_DATE}
                minimumDate={toDate(fromDate)}
                onChange={(date) => update.updateDate(date, FILTER_DATE_KEYS.TO_DATE)}
                testId={ORDER_HISTORY_TEST_IDS.END_DATE_FILTER}
              />
            </View>
            <Text style={styles.sheetTitle}>{ORDER_HISTORY_TEXTS.STORES}</Text>
            {storeInfo.map((store) => (
              <Checkbox
                checkBoxText={getStoreAddress(store)}
                getCheckboxState={(isTicked) => update.updateStoreId(String(store.id), isTicked)}
                isDefaultChecked={storeIds.includes(String(store.id))}
                key={store.id}
                wrapperStyle={styles.store}
              />
            ))}
          </ScrollView>
          <ReusableButton
            onPress={update.updateFilter}
            textSize={Fonts.Size.Large}
            title={ORDER_HISTORY_TEXTS.APPLY_FILTERS}
          />
        </View>
      </BottomSheet>
    </ScreenWindow>
  );
}
