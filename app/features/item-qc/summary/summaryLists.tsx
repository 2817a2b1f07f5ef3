import { Dimensions, Text, TouchableOpacity, View } from 'react-native';
import { BottomSheet } from '@/components/reusable/BottomSheet';
import type { QCJobScreenParams } from '@/core/navigation/routeParams';
import { SYMBOL_TEXTS, TEXTS } from '@/core/texts/texts';
import { isValidNumber } from '@/core/utils/numberUtils';
import { RefreshControl } from '@/platform/RefreshControl';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { Chevron } from '../components/Chevron';
import { NumberOfItemsSummary } from '../components/NumberOfItemsSummary';
import { getOngoingUnits } from '../ongoingUnitsRules';
import { isGRNManagerJob } from '../qcRules';
import type { JobTasks } from '../useJobTasks';
import { styles } from './ItemQCSummaryScreen.styles';
import { type TaskKey, TaskList, type TaskRenderer } from './TaskList';
import { SUMMARY_TEXTS } from './texts';
import type { SummaryView } from './types';

const LARGEST_SHEET = Dimensions.get('window').height * 0.7;

const InvoiceLine = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.invoiceLine}>
    <Text style={styles.invoiceLabel}>{label}</Text>
    <Text style={styles.invoiceValue}>{value}</Text>
  </View>
);

export const renderInvoiceDetailsInSummaryView = (
  invoiceNumber: string,
  invoiceAmount: QCJobScreenParams['invoiceAmount'],
  invoiceDate: QCJobScreenParams['invoiceDate'],
) => (
  <View style={styles.invoice}>
    <InvoiceLine label={SUMMARY_TEXTS.INVOICE_NUMBER} value={invoiceNumber} />
    {isValidNumber(invoiceAmount) && (
      <InvoiceLine label={SUMMARY_TEXTS.INVOICE_AMOUNT} value={`${SYMBOL_TEXTS.RUPEE} ${invoiceAmount}`} />
    )}
    {typeof invoiceDate === 'string' && invoiceDate !== '' && (
      <InvoiceLine label={SUMMARY_TEXTS.INVOICE_DATE} value={invoiceDate} />
    )}
    <View style={styles.accent} />
  </View>
);

const StateSummary = ({ title, units, onOpen }: { title: string; units: string; onOpen: () => void }) => (
  <NumberOfItemsSummary
    onRightActionPress={onOpen}
    rightActionCustom={<Chevron points="right" />}
    rightActionText={TEXTS.VIEW_ITEMS}
    showRightActionBtn
    title={title}
    totalUnits={units}
  />
);

const AcceptedBlock = ({
  count,
  isSetOff,
  onOpen,
}: {
  count: number;
  isSetOff: boolean;
  onOpen: () => void;
}) => (
  <View style={styles.accepted}>
    {isSetOff && <View style={styles.accent} />}
    <Text accessibilityRole="header" style={styles.acceptedTitle}>
      {TEXTS.ACCEPTED_ITEMS}
    </Text>
    <TouchableOpacity accessibilityRole="button" hitSlop={12} onPress={onOpen} style={styles.acceptedLine}>
      <Text style={styles.acceptedCount}>
        {`${count}${SUMMARY_TEXTS.ITEMS}`}
        <Text style={styles.link}>{SUMMARY_TEXTS.VIEW_ITEMS}</Text>
      </Text>
    </TouchableOpacity>
  </View>
);

function tasksInView(view: SummaryView, isGrn: boolean, { pending, completed, ongoing }: JobTasks) {
  if (view === 'ongoing') return ongoing ? [ongoing] : [];
  return view === 'completed' || isGrn ? completed : pending;
}

interface Body {
  job: QCJobScreenParams;
  tasks: JobTasks;
  view: SummaryView;
  keyOf: TaskKey;
  renderTask: TaskRenderer;
  isSearching: boolean;
  isRefreshing: boolean;
  /** Nothing else can be begun before the item in hand, which stands above the list. */
  mustResume: boolean;
  setView: (view: SummaryView) => void;
  onRefresh: () => void;
  openAccepted: () => void;
}

export function renderOngoingAndUpcomingList({ job, tasks, view, isSearching, ...body }: Body) {
  const isGrn = isGRNManagerJob(job.jobType);
  const { completed, accepted, ongoing } = tasks;
  const rows = tasksInView(view, isGrn, tasks);
  const isNormal = view === 'normal';
  const header = (
    <>
      {isGrn &&
        !isSearching &&
        renderInvoiceDetailsInSummaryView(job.invoiceNumber, job.invoiceAmount, job.invoiceDate)}
      {isNormal && !isGrn && completed.length > 0 && (
        <StateSummary
          onOpen={() => body.setView('completed')}
          title={TEXTS.COMPLETED}
          units={tasks.completedUnits}
        />
      )}
      {isNormal && ongoing && !isSearching && (
        <StateSummary
          onOpen={() => body.setView('ongoing')}
          title={TEXTS.ONGOING}
          units={getOngoingUnits(ongoing, '/ ')}
        />
      )}
      {view !== 'completed' && rows.length > 0 && !isSearching && (
        <Text accessibilityRole="header" style={styles.caption}>
          {isGrn ? TEXTS.ITEMS_TO_BE_REVIEWED : TEXTS.SCAN_ITEM_TO_BEGIN_QC}
        </Text>
      )}
    </>
  );
  return (
    <TaskList
      footer={
        isGrn &&
        accepted.length > 0 &&
        !isSearching && (
          <AcceptedBlock count={accepted.length} isSetOff={completed.length > 0} onOpen={body.openAccepted} />
        )
      }
      hasFrame={isGrn}
      header={header}
      key={view}
      keyOf={body.keyOf}
      refreshControl={
        ongoing ? undefined : <RefreshControl onRefresh={body.onRefresh} refreshing={body.isRefreshing} />
      }
      renderTask={body.renderTask}
      rows={rows}
      topReason={isNormal && body.mustResume}
    />
  );
}

export const renderAcceptedItemsBottomView = (
  isExpanded: boolean,
  onClose: () => void,
  accepted: readonly LoaderTask[],
  keyOf: TaskKey,
  renderTask: TaskRenderer,
) => (
  <BottomSheet maxHeight={LARGEST_SHEET} onClose={onClose} onExpand={isExpanded}>
    <View style={styles.sheetHead}>
      <Text accessibilityRole="header" style={styles.sheetTitle}>
        {TEXTS.ACCEPTED_ITEMS}
      </Text>
      <View style={styles.accent} />
    </View>
    <View style={styles.sheetList}>
      {isExpanded && <TaskList keyOf={keyOf} renderTask={renderTask} rows={accepted} />}
    </View>
  </BottomSheet>
);

const titled = (title: string, tasks: readonly LoaderTask[]) => (tasks.length > 0 ? [title, ...tasks] : []);

export const renderSearchFilteredList = (
  pending: readonly LoaderTask[],
  completed: readonly LoaderTask[],
  keyOf: TaskKey,
  renderTask: TaskRenderer,
  route: { params: Pick<QCJobScreenParams, 'jobType'> },
  searchText: string,
) => {
  const found = [
    ...titled(TEXTS.PENDING, pending),
    ...(isGRNManagerJob(route.params.jobType) ? completed : titled(TEXTS.COMPLETED, completed)),
  ];
  if (found.length === 0) return <Text style={styles.caption}>{TEXTS.NO_DATA_FOUND}</Text>;
  return <TaskList keyOf={keyOf} renderTask={renderTask} rows={found} topReason={searchText} />;
};
