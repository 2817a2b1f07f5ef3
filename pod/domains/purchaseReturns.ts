import { sumOver } from '@/core/utils/sumOver';
import type { InwardingTaskPayload } from '@/features/inwarding/types';
import type { FinanceDetails } from '@/task-service/jobs/jobTypes';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { Malformed } from '../checks';
import { type Domain, openRoute, type Reply, refusal } from '../domain';
import { LINE_LENGTH, writePdf } from '../pdf';
import type { Pod } from '../pod';
import { isoDate } from '../store/dates';
import type { Job } from '../store/jobs';
import { findBySku } from '../store/products';
import { AWAITING_RETURNS, type ReturnedLine, usualCost } from '../store/purchaseReturns';
import { STORE } from '../store/stores';
import { needsPurchaseReturn } from './itemQc';
import { isStoredPhoto } from './photos';
import { tasksOfJob } from './taskBoard';

/** Goods go back to a supplier with a delivery challan, one for each invoice. It takes a while to make. */

interface PurchaseReturnState {
  /** When the making of each requested challan ends, by invoice. Without an entry, it has ended. */
  dueAt: Record<string, number>;
  /** Invoices whose next generation fails. */
  failing: string[];
  /** What goes back of deliveries whose tasks are gone, by invoice. */
  earlier: Record<string, ReturnedLine[]>;
  /** The lines of each challan, by file name. */
  documents: Record<string, string[]>;
}

export const GENERATION_MS = 8000;
/** In rupees. Above it, a store may not issue the challan itself. */
const THRESHOLD = 50_000;
const DOCUMENTS = '/documents';

const REQUESTED = 'PURCHASE_RETURN_STATUS_REQUESTED';
const GENERATED = 'PURCHASE_RETURN_STATUS_GENERATED';

const isGamma = (job: Job) => job.job_payload?.attributes?.is_gamma === true;

function invoicesOf(job: Job): FinanceDetails[] {
  if (isGamma(job))
    return job.job_payload?.invoice_details?.flatMap((entry) => entry.finance_details ?? []) ?? [];
  const finance = job.job_meta?.finance_details;
  return job.job_type === 'JOB_TYPE_GRN' && finance ? [finance] : [];
}

const isRequested = (invoice: FinanceDetails) => invoice.purchase_return_status === REQUESTED;

const byReason = (name: string, price: number, counts: Record<string, number | null | undefined>) =>
  Object.entries(counts).flatMap(([reason, units]) => (units ? [{ name, reason, units, price }] : []));

function returnedOf(task: LoaderTask): ReturnedLine[] {
  const checked = (task.task_info?.sku_info ?? []).flatMap(
    ({ name, invoice_price, inventory_qc_meta: found }) =>
      byReason(name, invoice_price ?? 0, {
        Damaged: found?.damaged,
        Expired: found?.expired,
        Missing: found?.missing,
        'Not ordered': found?.excess_pr,
      }),
  );
  const intake: InwardingTaskPayload = task.task_payload ?? {};
  const product = findBySku(intake.sku_id ?? '');
  if (!product) return checked;
  return Object.values(intake.batch_aggregated_qc ?? {}).flatMap((batch) =>
    byReason(product.name, usualCost(product.price), {
      Damaged: batch?.damaged_quantity,
      Expired: batch?.expired_quantity,
      Missing: batch?.missing_quantity,
    }),
  );
}

/** What goes back of one invoice. A shipment's items are dealt out to its invoices in turn. */
function linesOf(pod: Pod, job: Job, invoice: FinanceDetails): ReturnedLine[] {
  const earlier = pod.state.purchaseReturns.earlier[invoice.invoice_id ?? ''];
  if (earlier) return earlier;
  if (!isGamma(job) && !needsPurchaseReturn(pod, job)) return [];
  const invoices = invoicesOf(job);
  const billed = tasksOfJob(pod, job.job_id).filter(
    (_, place) => invoices[place % invoices.length] === invoice,
  );
  return billed.flatMap(returnedOf);
}

const totalOf = (lines: ReturnedLine[]) => sumOver(lines, ({ units, price }) => units * price);

const spread = (left: string, right: string) => left + right.padStart(LINE_LENGTH - left.length);

function writeChallan(pod: Pod, job: Job, invoice: FinanceDetails, lines: ReturnedLine[]) {
  const rule = '-'.repeat(LINE_LENGTH);
  return [
    spread('DELIVERY CHALLAN', invoice.purchase_return_no ?? ''),
    spread('Purchase return', isoDate(pod.now())),
    rule,
    spread('From', `${STORE.name}, ${STORE.locality}`),
    spread('To', job.supplier_name ?? job.job_payload?.attributes?.supplier_name ?? ''),
    spread('Invoice', `${invoice.shipment_invoice_no}, ${invoice.purchase_order_no}`),
    spread('Goods receipt', invoice.grn_no ?? ''),
    rule,
    ...lines.map(({ name, reason, units, price }) =>
      spread(`${units} x ${name} (${reason})`, (units * price).toFixed(2)),
    ),
    rule,
    spread('Total in rupees', totalOf(lines).toFixed(2)),
    '',
    '',
    spread('______________________', '______________________'),
    spread('Delivery personnel', "Store's seal"),
  ];
}

function generate(pod: Pod, job: Job, invoice: FinanceDetails): FinanceDetails['purchase_return_status'] {
  const { failing, documents } = pod.state.purchaseReturns;
  const id = invoice.invoice_id ?? '';
  invoice.grn_no ??= `GRN-${id}`;
  const lines = linesOf(pod, job, invoice);
  if (lines.length === 0) return 'PURCHASE_RETURN_STATUS_NOT_REQUIRED';
  if (totalOf(lines) > THRESHOLD) return 'PURCHASE_RETURN_STATUS_EXCEED_THRESHOLD_VALUE';
  if (failing.includes(id)) {
    failing.splice(failing.indexOf(id), 1);
    return 'PURCHASE_RETURN_STATUS_FAILED';
  }
  invoice.purchase_return_no = `PR-${id}`;
  const file = `${invoice.purchase_return_no}.pdf`;
  documents[file] = writeChallan(pod, job, invoice, lines);
  invoice.purchase_return_invoice_link = `${pod.address}${DOCUMENTS}/${file}`;
  return GENERATED;
}

/** Ends the generations whose time has come. Call this before you read or change a job. */
export function settleReturns(pod: Pod) {
  const { dueAt } = pod.state.purchaseReturns;
  for (const job of Object.values(pod.state.jobs.byId)) {
    for (const invoice of invoicesOf(job).filter(isRequested)) {
      if ((dueAt[invoice.invoice_id ?? ''] ?? 0) > pod.now()) continue;
      invoice.purchase_return_status = generate(pod, job, invoice);
      job.version += 1;
    }
  }
}

/**
 * A GRN is not completed before its purchase returns have an outcome, nor if the device sends a status that
 * has changed since.
 */
export function returnRefusal(
  job: Job,
  wanted?: Job['job_state'],
  sent?: Job['job_meta'],
): Reply | undefined {
  if (wanted !== 'JOB_STATE_COMPLETED') return undefined;
  if (invoicesOf(job).some(isRequested)) return refusal('The purchase return is still being generated');
  const known = sent?.finance_details?.purchase_return_status;
  const isKnown =
    !known || invoicesOf(job).every(({ purchase_return_status }) => purchase_return_status === known);
  return isKnown ? undefined : refusal('The purchase return has had an outcome since', 9);
}

/** A device may ask for the document and report its photos. All else of an invoice is the back end's. */
function changeInvoice(
  pod: Pod,
  job: Job,
  held: FinanceDetails,
  sent: FinanceDetails,
  isAskedFor: boolean,
): FinanceDetails {
  const { attested_invoice_links, invoice_attested, is_invoice_validated } = { ...held, ...sent };
  const stranger = sent.attested_invoice_links?.find((link) => !isStoredPhoto(pod, link));
  if (stranger) throw new Malformed(`no photo is stored at ${stranger}`);
  const changed = { ...held, attested_invoice_links, invoice_attested, is_invoice_validated };
  if (!isAskedFor || isRequested(held) || held.purchase_return_status === GENERATED) return changed;
  const takesMs = linesOf(pod, job, held).length > 0 ? GENERATION_MS : 0;
  pod.state.purchaseReturns.dueAt[held.invoice_id ?? ''] = pod.now() + takesMs;
  return { ...changed, purchase_return_status: REQUESTED };
}

/** The job as a device sent it, but with only the permitted changes to its invoices. None can be removed. */
export function changeInvoices(pod: Pod, held: Job, wanted: Job): Job {
  const isInwarded =
    wanted.job_state === 'JOB_STATE_PARTIALLY_COMPLETED' && wanted.job_state !== held.job_state;
  const entries = invoicesOf(held).map((invoice) => {
    const sent = invoicesOf(wanted).find(({ invoice_id }) => invoice_id === invoice.invoice_id) ?? {};
    const isAskedFor = wanted.job_state !== 'JOB_STATE_COMPLETED' && (isInwarded || isRequested(sent));
    return { finance_details: changeInvoice(pod, held, invoice, sent, isAskedFor) };
  });
  if (isGamma(held)) return { ...wanted, job_payload: { ...wanted.job_payload, invoice_details: entries } };
  return { ...wanted, job_meta: { ...wanted.job_meta, ...entries[0] } };
}

const awaited = AWAITING_RETURNS.flatMap(({ invoices }) => invoices);

export const purchaseReturns: Domain<PurchaseReturnState> = {
  opening: () => ({
    dueAt: {},
    failing: awaited.filter(({ failsAtFirst }) => failsAtFirst).map(({ number }) => number),
    earlier: Object.fromEntries(awaited.map(({ number, lines }) => [number, lines])),
    documents: {},
  }),

  routes: [
    openRoute('GET', `${DOCUMENTS}/{file}`, {
      headers: {},
      answer: ({ pod, params }) => {
        const lines = pod.state.purchaseReturns.documents[params.file];
        return lines
          ? { status: 200, type: 'application/pdf', body: writePdf(lines) }
          : { status: 404, body: { message: 'No such document' } };
      },
    }),
  ],
};
