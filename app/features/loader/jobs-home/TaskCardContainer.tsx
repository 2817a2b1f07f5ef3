import { memo } from 'react';
import { Text, View } from 'react-native';
import { TaskCard } from '@/components/reusable/TaskCard';
import { Colors, TaskTypeColorMap } from '@/components/theme/colors';
import { ColdIcon } from '@/components/theme/icons';
import { useSelectorWrapper } from '@/core/store/storeHooks';
import { TEXTS } from '@/core/texts/texts';
import { formatEpochTimestamp } from '@/core/utils/dateUtils';
import { jobsSelector } from '@/task-service/jobs/jobsSelectors';
import type { LoaderJob } from '@/task-service/jobs/jobTypes';
import { TastTypeMapping } from '@/task-service/tasks/taskVocabulary';
import { getInvoiceLine, getJobDetails, getTaskTypeFromJobState, type JobDetails } from './jobRules';
import { styles } from './TaskCardContainer.styles';

const Supplier = ({ supplierName, orderNumber }: JobDetails) => (
  <Text numberOfLines={1} style={styles.supplier}>
    {supplierName || (
      <>
        <Text style={styles.orderLabel}>{`${TEXTS.PO} `}</Text>
        {orderNumber}
      </>
    )}
  </Text>
);

const Corner = ({ isCold, createdAt }: { isCold: boolean; createdAt: LoaderJob['created_at_time'] }) => (
  <View style={styles.corner}>
    {isCold && (
      <View style={styles.cold}>
        <Text style={styles.coldText}>{TEXTS.COLD_ITEMS}</Text>
        <ColdIcon height={13} width={13} />
      </View>
    )}
    {createdAt ? <Text style={styles.created}>{formatEpochTimestamp(createdAt)}</Text> : null}
  </View>
);

interface Props {
  jobId: string;
  navigateTo: (jobId: string) => void;
}

/** A job of the loader jobs home. It is drawn again only when its own record changes. */
export const TaskCardContainer = memo(function TaskCardContainer({ jobId, navigateTo }: Props) {
  const job = useSelectorWrapper((state) => jobsSelector(state, jobId));
  if (!job) return null;
  const details = getJobDetails(job);
  const taskType = getTaskTypeFromJobState(job.job_type);
  return (
    <TaskCard
      id={jobId}
      leftBottomText={getInvoiceLine(details)}
      leftMiddleTextCustomUI={<Supplier {...details} />}
      leftTopText={TastTypeMapping[taskType]}
      leftTopTextBgColor={TaskTypeColorMap[taskType] ?? Colors.PURPLE_PALETTE.DEEP_PURPLE}
      onClick={navigateTo}
      prExpiryTimer={job.pr_expiry_timer}
      rightTopTextCustomUI={<Corner createdAt={job.created_at_time} isCold={details.isPerishable} />}
    />
  );
});
