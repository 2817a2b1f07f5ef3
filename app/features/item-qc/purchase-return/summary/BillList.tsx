import { memo, type ReactElement, useMemo } from 'react';
import { SectionList, Text, View } from 'react-native';
import { Tag } from '@/components/reusable/widgets/Tag';
import { ColdIcon } from '@/components/theme/icons';
import { TEXTS } from '@/core/texts/texts';
import { isFreebieItem } from '@/core/utils/skuUtils';
import type { LoaderTaskItem } from '@/task-service/tasks/taskTypes';
import {
  getInvoicePriceForPrSummary,
  getInvoicePriceQuantityForPrSummary,
  getQtyByTitle,
} from '../../qcRules';
import type { QcTag, TagWiseData } from '../../qcTypes';
import { PR_TEST_IDS } from '../testIds';
import { styles } from './PRSummaryScreen.styles';

interface BillListProps {
  data: TagWiseData;
  /** Scrolls with the table. */
  contentBeforeTable: ReactElement;
}

/** The units of a purchase return, a section for each reason. */
export function BillList({ data, contentBeforeTable }: BillListProps) {
  const sections = useMemo(
    () =>
      (Object.keys(data) as QcTag[])
        .map((key) => ({ key, data: data[key] }))
        .filter((section) => section.data.length > 0),
    [data],
  );
  return (
    <SectionList
      contentContainerStyle={styles.bill}
      keyExtractor={({ sku_id }, index) => `${sku_id}${index}`}
      ListHeaderComponent={contentBeforeTable}
      maxToRenderPerBatch={6}
      renderItem={({ item, section }) => (
        <BillRow item={item} quantity={getQtyByTitle(section.key, item.inventory_qc_meta)} />
      )}
      renderSectionFooter={() => <View style={styles.separator} />}
      renderSectionHeader={({ section: { key } }) => (
        <Text style={styles.section}>{key === 'not_part_of_po' ? TEXTS.NOT_ORDERED_IN_PO : key}</Text>
      )}
      sections={sections}
      showsVerticalScrollIndicator={false}
      testID={PR_TEST_IDS.BILL}
    />
  );
}

const BillRow = memo(function BillRow({ item, quantity }: { item: LoaderTaskItem; quantity: number }) {
  const isFreebie = isFreebieItem(item);
  return (
    <View>
      <View style={styles.row}>
        <View style={styles.nameColumn}>
          <Text style={styles.name}>{item.name}</Text>
          <Text style={styles.detail}>{item.variant}</Text>
          {Boolean(item.expiry_date) && <Text style={styles.detail}>{item.expiry_date}</Text>}
        </View>
        <View style={[styles.priceColumn, styles.price]}>
          {isFreebie && (
            <Tag
              textStyles={styles.tagText}
              title={TEXTS.FREEBIE}
              wrapperStyles={[styles.tag, styles.freebie]}
            />
          )}
          <Text
            style={styles.figure}
          >{`${isFreebie ? '' : getInvoicePriceForPrSummary({ data: item })} X ${quantity}`}</Text>
        </View>
        <Text style={[styles.amount, styles.amountColumn]}>
          {getInvoicePriceQuantityForPrSummary({ data: item }, quantity)}
        </Text>
      </View>
      <View style={styles.underRow}>
        {item.perishable && (
          <Tag textStyles={styles.tagText} title={TEXTS.COLD_ITEMS} wrapperStyles={[styles.tag, styles.cold]}>
            <ColdIcon height={11} width={11} />
          </Tag>
        )}
      </View>
    </View>
  );
});
