import { Text, View } from 'react-native';
import { ScreenTitleNames } from '@/core/navigation/screenNames';
import { BUTTON_TEXTS, SYMBOL_TEXTS, TEXTS } from '@/core/texts/texts';
import { getInvoiceTotalForPrSummary } from '../../qcRules';
import type { TagWiseData } from '../../qcTypes';
import { PRButton } from '../components/PRButton';
import { PRPage } from '../components/PRPage';
import { BillList } from './BillList';
import { styles } from './PRSummaryScreen.styles';
import { usePRSummaryController } from './usePRSummaryController';

/** A manager's last look at what goes back, before the purchase return is issued. */
export function PRSummaryScreen() {
  const summary = usePRSummaryController();
  if (summary.isEmpty) {
    return (
      <PRPage onBack={summary.goBack} subTitle="0">
        <Text style={styles.empty}>{TEXTS.NO_DATA_FOUND}</Text>
      </PRPage>
    );
  }
  return (
    <PRPage
      footer={
        <PRButton
          isLoading={summary.isConfirming}
          onPress={summary.confirm}
          title={BUTTON_TEXTS.CONFIRM_GRN_AND_ISSUE_PR}
        />
      }
      onBack={summary.goBack}
      subTitle={summary.totalUnits}
    >
      <BillList
        contentBeforeTable={
          <>
            <Header subtitle={summary.invoiceNumber} title={ScreenTitleNames.PR_SUMMARY} />
            <Info total={summary.tagWiseData} />
          </>
        }
        data={summary.tagWiseData}
      />
    </PRPage>
  );
}

const Header = ({ title, subtitle }: { title: string; subtitle: string }) => (
  <View>
    <Text style={styles.title}>{title}</Text>
    <Text style={styles.invoice}>{`${TEXTS.INVOICE_NUMBER} : ${subtitle}`}</Text>
  </View>
);

function Info({ total }: { total: TagWiseData }) {
  const [sum, rows] = getInvoiceTotalForPrSummary(total);
  return (
    <View>
      <View style={styles.totals}>
        <Text style={styles.total}>{`${rows} ${TEXTS.ITEMS_TOTAL}`}</Text>
        <Text style={styles.total}>{`${SYMBOL_TEXTS.RUPEE} ${sum.toFixed(2)}`}</Text>
      </View>
      <View style={styles.headings}>
        <Text style={[styles.heading, styles.nameColumn]}>{TEXTS.ITEM_NAME}</Text>
        <Text style={[styles.heading, styles.priceColumn]}>{`${TEXTS.PRICE}  ${TEXTS.QTY}`}</Text>
        <Text style={[styles.heading, styles.amountColumn]}>{TEXTS.AMOUNT}</Text>
      </View>
    </View>
  );
}
