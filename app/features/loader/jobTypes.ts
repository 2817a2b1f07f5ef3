import type { TimeLeft } from '@/core/utils/dateUtils';
import type { InwardingType, JobState, JobType, PurchaseReturnStatus } from './taskVocabulary';

export interface FinanceDetails {
  invoice_id?: string;
  grn_no?: string;
  shipment_invoice_no?: string;
  purchase_return_no?: string;
  purchase_return_status?: PurchaseReturnStatus;
  purchase_return_invoice_link?: string;
  purchase_order_no?: string;
  total_invoice_amount?: number;
  invoice_date?: string;
  is_pr_required?: boolean;
  is_invoice_validated?: boolean;
  /** Photos of the signed purchase return. */
  attested_invoice_links?: string[];
  invoice_attested?: boolean;
}

export interface JobMeta {
  finance_details?: FinanceDetails;
}

/** One invoice of a gamma job, with the flags that the device adds for the purchase-return stepper. */
export interface JobInvoice {
  finance_details?: FinanceDetails;
  /** The invoice being worked on; at most one has it. */
  isActiveStep?: boolean;
  isPRUploadDone?: boolean;
  isPRUploadSkipped?: boolean;
}

export interface JobPayload {
  /** Purchase order number of an inwarding job. */
  order_id?: string;
  manifest_no?: string;
  order_group_identifier?: string;
  invoice_details?: JobInvoice[];
  attributes?: {
    perishable?: boolean;
    invoice_amount?: number | string;
    invoice_date?: string;
    supplier_name?: string;
    invoice_number?: string;
    /** The job is received by scans of its LPNs. */
    lpn_scan_enabled?: boolean;
    /** A gamma job carries a manifest number and several invoices. */
    is_gamma?: boolean;
    /** Deadline in epoch milliseconds. */
    putaway_expiry_timestamp?: number;
  };
}

/** A job as the task service sends it. */
export interface ServerJob {
  job_id: string;
  job_type: JobType;
  job_state: JobState;
  store_id?: string;
  contains_perishable_items?: boolean;
  supplier_name?: string;
  inwarding_type?: InwardingType;
  job_meta?: JobMeta;
  /** Epoch milliseconds or a date text. */
  created_at_time: number | string;
  job_payload?: JobPayload;
  version: number;
  reference_id?: string;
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

/** The purchase-return stepper of a gamma job: a step an invoice, and a last one. */
export interface PRUploadInvoiceDetails {
  invoiceDetails: JobInvoice[];
  invoiceStepperTitles: string[];
}
