import type { TimeLeft } from '@/core/utils/dateUtils';
import type { InwardingType, JobState, JobType, PurchaseReturnStatus } from '../tasks/taskVocabulary';

export interface FinanceDetails {
  invoice_id?: string | null;
  grn_no?: string | null;
  shipment_invoice_no?: string | null;
  purchase_return_no?: string | null;
  purchase_return_status?: PurchaseReturnStatus | null;
  purchase_return_invoice_link?: string | null;
  purchase_order_no?: string | null;
  total_invoice_amount?: number | null;
  invoice_date?: string | null;
  is_pr_required?: boolean | null;
  is_invoice_validated?: boolean | null;
  /** Photos of the signed purchase return. */
  attested_invoice_links?: string[] | null;
  invoice_attested?: boolean | null;
}

export interface JobMeta {
  finance_details?: FinanceDetails | null;
}

/** One invoice of a gamma job, with the flags that the device adds for the purchase-return stepper. */
export interface JobInvoice {
  finance_details?: FinanceDetails | null;
  /** The invoice being worked on; at most one has it. */
  isActiveStep?: boolean | null;
  isPRUploadDone?: boolean | null;
  isPRUploadSkipped?: boolean | null;
}

export interface JobPayload {
  /** Purchase order number of an inwarding job. */
  order_id?: string | null;
  manifest_no?: string | null;
  order_group_identifier?: string | null;
  invoice_details?: JobInvoice[] | null;
  attributes?: {
    perishable?: boolean | null;
    invoice_amount?: number | string | null;
    invoice_date?: string | null;
    supplier_name?: string | null;
    invoice_number?: string | null;
    /** The job is received by scans of its LPNs. */
    lpn_scan_enabled?: boolean | null;
    /** A gamma job carries a manifest number and several invoices. */
    is_gamma?: boolean | null;
    /** Deadline in epoch milliseconds. */
    putaway_expiry_timestamp?: number | null;
  } | null;
}

/** A job as the task service sends it. */
export interface ServerJob {
  job_id: string;
  job_type: JobType;
  job_state: JobState;
  store_id?: string | null;
  contains_perishable_items?: boolean | null;
  supplier_name?: string | null;
  inwarding_type?: InwardingType | null;
  job_meta?: JobMeta | null;
  /** Epoch milliseconds, as a number or a text, or a date text. */
  created_at_time?: number | string | null;
  job_payload?: JobPayload | null;
  version: number;
  reference_id?: string | null;
}

/** A job as the job list keeps it. */
export interface LoaderJob extends ServerJob {
  job_meta: JobMeta;
  /** Absent when the job has no deadline. */
  pr_expiry_timer?: TimeLeft;
}

/** What is known of the signed purchase return of one job until the service has it. */
export interface PRUploadMetadata {
  isPRAttested: boolean;
  /** Photos taken on the device, in order. */
  attestedPRImages: string[];
  /** Addresses of the stored photos; one without an address is left out. */
  attestedPRLinks: string[];
}

/**
 * The purchase-return stepper of a gamma job: one step for each invoice with an id, and a last one,
 * "Inwarding".
 */
export interface PRUploadInvoiceDetails {
  invoiceDetails: JobInvoice[];
  invoiceStepperTitles: string[];
}
