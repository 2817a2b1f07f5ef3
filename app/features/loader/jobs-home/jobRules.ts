import type { InwardingScreenParams, QCJobScreenParams } from '@/core/navigation/routeParams';
import { TEXTS } from '@/core/texts/texts';
import { DateFormat, formatDateTimeToSpecificFormat } from '@/core/utils/dateUtils';
import type { LoaderJob } from '@/task-service/jobs/jobTypes';
import { JobType, PurchaseReturnStatus, TaskType } from '@/task-service/tasks/taskVocabulary';

/** What cards and flows show of a job, wherever its kind keeps it. */
export interface JobDetails {
  isPerishable: boolean;
  orderNumber: string;
  supplierName: string;
  invoiceNumber: string;
  invoiceAmount: number;
  invoiceDate: string;
  isLpnScanEnabled: boolean;
  /** Several invoices that came under one manifest. */
  isGamma: boolean;
  manifestNumber: string;
  invoiceCount: number;
}

/** An inwarding job tells of its invoice in its payload. */
function getInwardingDetails({ job_payload }: LoaderJob) {
  const attributes = job_payload?.attributes;
  return {
    isPerishable: attributes?.perishable ?? false,
    orderNumber: job_payload?.order_id ?? '',
    supplierName: attributes?.supplier_name ?? '',
    invoiceNumber: attributes?.invoice_number ?? '',
    invoiceAmount: Number(attributes?.invoice_amount ?? 0),
    invoiceDate: attributes?.invoice_date ?? '',
    isLpnScanEnabled: attributes?.lpn_scan_enabled ?? false,
  };
}

/** All other jobs tell of their invoice in their finance details. */
function getFinanceDetails({ job_meta, contains_perishable_items, supplier_name }: LoaderJob) {
  const finance = job_meta.finance_details;
  return {
    isPerishable: contains_perishable_items ?? false,
    orderNumber: finance?.purchase_order_no ?? '',
    supplierName: supplier_name ?? '',
    invoiceNumber: finance?.shipment_invoice_no ?? '',
    invoiceAmount: finance?.total_invoice_amount ?? 0,
    invoiceDate: finance?.invoice_date ?? '',
    isLpnScanEnabled: false,
  };
}

export function getJobDetails(job: LoaderJob): JobDetails {
  const payload = job.job_payload;
  return {
    ...(isInwardingJob(job.job_type) ? getInwardingDetails(job) : getFinanceDetails(job)),
    isGamma: payload?.attributes?.is_gamma ?? false,
    manifestNumber: payload?.manifest_no ?? '',
    invoiceCount: payload?.invoice_details?.length ?? 0,
  };
}

const countInvoices = ({ invoiceCount }: JobDetails) => `${invoiceCount} ${TEXTS.INVOICES}`;

/** "MANIFEST M77 ・ 2 Invoice(s)", or the one invoice. */
export function getInvoiceLine(details: JobDetails): string {
  const { isGamma, manifestNumber, invoiceNumber } = details;
  return isGamma && manifestNumber
    ? `${TEXTS.MANIFEST} ${manifestNumber} ・ ${countInvoices(details)}`
    : `${TEXTS.INVOICE} ${invoiceNumber}`;
}

export function getInwardingScreenParams(job: LoaderJob, isManager: boolean): InwardingScreenParams {
  const details = getJobDetails(job);
  const { isGamma, supplierName, orderNumber } = details;
  const timeLeft = job.pr_expiry_timer?.formatted_time;
  const isGammaForLoader = isGamma && !isManager;
  const created =
    isGammaForLoader &&
    job.created_at_time &&
    formatDateTimeToSpecificFormat(job.created_at_time, DateFormat.DD_MM_YYYY);
  return {
    title: isGamma ? details.manifestNumber : details.invoiceNumber,
    subtitle: created
      ? `${created} ・ ${countInvoices(details)}`
      : supplierName || `${TEXTS.PO} ${orderNumber}`,
    jobId: job.job_id,
    version: job.version || -1,
    orderGroupId: (isGammaForLoader && job.job_payload?.order_group_identifier) || '',
    isGamma,
    prExpiryTimer: job.pr_expiry_timer,
    prExpiryTimeLeft: timeLeft,
    isPRTimerExpired: timeLeft === '0',
  };
}

export function getQCJobScreenParams(job: LoaderJob, tid: string): QCJobScreenParams {
  const details = getJobDetails(job);
  return {
    tid,
    jobId: job.job_id,
    jobType: job.job_type,
    jobMeta: job.job_meta,
    referenceId: `${TEXTS.PO} #${details.orderNumber}`,
    invoiceNumber: details.invoiceNumber,
    supplierName: details.supplierName,
    typeOfInwarding: job.inwarding_type ?? undefined,
    invoiceAmount: details.invoiceAmount,
    invoiceDate: details.invoiceDate,
  };
}

/** The job type with which a task's QC opens. All kinds without a QC of their own count as a put-away. */
const JOB_TYPE_OF_TASK: Readonly<Record<TaskType, JobType>> = {
  TASK_TYPE_GRIN: JobType.JOB_TYPE_GRN,
  TASK_TYPE_INVENTORY_QC: JobType.JOB_TYPE_INVENTORY_QC,
  TASK_TYPE_PUT_AWAY: JobType.JOB_TYPE_PUT_AWAY,
  TASK_TYPE_PICKING: JobType.JOB_TYPE_PUT_AWAY,
  TASK_TYPE_CYCLE_COUNT: JobType.JOB_TYPE_PUT_AWAY,
  TASK_TYPE_INWARDING: JobType.JOB_TYPE_PUT_AWAY,
  TASK_TYPE_INVENTORY_MOVEMENT: JobType.JOB_TYPE_PUT_AWAY,
  TASK_TYPE_QA: JobType.JOB_TYPE_PUT_AWAY,
  TASK_TYPE_INVALID: JobType.JOB_TYPE_PUT_AWAY,
};

export const getJobTypeFromTaskType = (taskType: TaskType): JobType =>
  JOB_TYPE_OF_TASK[taskType] ?? JobType.JOB_TYPE_PUT_AWAY;

/** The kind of task whose label and colour a job's card has. */
const TASK_TYPE_OF_JOB: Readonly<Record<JobType, TaskType>> = {
  JOB_TYPE_INVENTORY_QC: TaskType.TASK_TYPE_INVENTORY_QC,
  JOB_TYPE_CYCLE_COUNT: TaskType.TASK_TYPE_CYCLE_COUNT,
  JOB_TYPE_GRN: TaskType.TASK_TYPE_GRIN,
  JOB_TYPE_INWARDING: TaskType.TASK_TYPE_INWARDING,
  JOB_TYPE_INVENTORY_MOVEMENT: TaskType.TASK_TYPE_INVENTORY_MOVEMENT,
  JOB_TYPE_PUT_AWAY: TaskType.TASK_TYPE_PUT_AWAY,
  JOB_TYPE_PICKING: TaskType.TASK_TYPE_PUT_AWAY,
  JOB_TYPE_OUTWARDING: TaskType.TASK_TYPE_PUT_AWAY,
  JOB_TYPE_INVALID: TaskType.TASK_TYPE_PUT_AWAY,
};

/** A kind that the back end has learned since this version was built counts as a put-away. */
export const getTaskTypeFromJobState = (jobType: JobType): TaskType =>
  TASK_TYPE_OF_JOB[jobType] ?? TaskType.TASK_TYPE_PUT_AWAY;

export const isInwardingJob = (jobType?: JobType) => jobType === JobType.JOB_TYPE_INWARDING;

export const getPRInvalidStatus = () => PurchaseReturnStatus.PURCHASE_RETURN_STATUS_INVALID;
