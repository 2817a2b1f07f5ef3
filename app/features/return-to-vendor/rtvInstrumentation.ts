import { EMPTY_STRING } from '@/core/texts/texts';
import type { Received } from '@/core/utils/received';
import { JobType, TaskType } from '@/task-service/tasks/taskVocabulary';
import { getQuantityFromSKU, getSkuId } from './rtvRules';
import {
  RETURN_TYPE_LABEL,
  type RTVJob,
  type RTVJobInstrumentationData,
  type RTVTask,
  type RTVTaskInstrumentationData,
} from './types';

/** What analytics events say about a job. */
export function getJobsInstrumentationData(
  job: RTVJob | null | undefined,
): Received<Partial<RTVJobInstrumentationData>> {
  if (!job) return {};
  const { supplier_id, invoice, attributes } = job.job_payload ?? {};
  return {
    create_date: attributes?.created_at_time,
    update_date: attributes?.marking_date,
    job_id: job.job_id,
    job_details: {
      vendor_id: supplier_id,
      vendor_name: attributes?.supplier_name ?? EMPTY_STRING,
      category: attributes?.return_id ?? EMPTY_STRING,
    },
    state: job.job_state,
    version: job.version,
    metadata: {
      invoice_status: invoice?.invoice_status,
      returnType: attributes?.return_type ?? RETURN_TYPE_LABEL.RTV,
    },
  };
}

/** What analytics events say about a task. */
export function getTaskInstrumentationData(
  task: RTVTask | null | undefined,
): Received<Partial<RTVTaskInstrumentationData>> {
  if (!task) return {};
  const { location_id, batches } = task.task_payload ?? {};
  return {
    created_at: task.created_at_time,
    updated_at: task.updated_at_time,
    job_id: task.job_id ?? EMPTY_STRING,
    job_type: JobType.JOB_TYPE_PICKING,
    location: location_id,
    store_id: task.store_id,
    sku_id: getSkuId(task),
    task_id: task.task_id,
    task_type: TaskType.TASK_TYPE_PICKING,
    location_id: location_id ?? '-',
    expiry_date: batches?.[0]?.expiry_date,
    quantity: getQuantityFromSKU(task),
    state: task.task_state,
    metadata: { batches },
  };
}

export const getMultipleTasksInstrumentationData = (tasks: RTVTask[] = []) =>
  tasks.map(getTaskInstrumentationData);
