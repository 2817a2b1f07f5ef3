import type { Pod } from '../../pod/pod';
import { makeOrder } from '../../pod/store/orders';
import { openOrder } from '../pickingSteps';
import { frontButton } from '../steps';
import { type Handheld, type LongList, NAMES, press } from './list';

const ORDER = '413000';
const BARCODE = '8900000004242';

/** An order whose lines all have one barcode, four on each shelf. Lines of one name are of one item. */
function fillOrder(pod: Pod) {
  const order = makeOrder(ORDER, 'PICKING', [['Farm Eggs', 1]], pod.now());
  order.orderData = order.orderData?.flatMap((place) =>
    NAMES.map((name, index) => ({
      ...place,
      locationId: `A-${String(index >> 2).padStart(2, '0')}`,
      items: (place.items ?? []).map((item) => item && { ...item, itemId: name, name, barcode: [BARCODE] }),
    })),
  );
  pod.state.orders.byId = { [ORDER]: order };
  return NAMES;
}

const open = ({ page }: Handheld) => openOrder(page, 'Confirmation in Progress', ORDER);

export const ORDER_PICKING_LISTS: LongList[] = [
  {
    of: 'the items of an order',
    worker: 'picker',
    fill: fillOrder,
    open,
    rows: (page) => page.getByTestId('item-card-body').getByText(/^Row/),
    async step({ page, scan }) {
      await scan('0000');
      await page.getByTestId('REPORT_BARCODE_ISSUE_CTA').click();
      await frontButton(page, 'Back').click();
    },
  },
  {
    of: 'the items whose barcode may not scan',
    worker: 'picker',
    fill: fillOrder,
    async open(handheld) {
      await open(handheld);
      await handheld.scan('0000');
      await handheld.page.getByTestId('REPORT_BARCODE_ISSUE_CTA').click();
    },
    rows: (page) => page.getByTestId('ORDER_ITEM').getByText(/^Row/),
    step: press,
  },
  {
    of: 'the items that a scan may mean',
    worker: 'picker',
    fill: fillOrder,
    async open(handheld) {
      await open(handheld);
      await handheld.scan(BARCODE);
    },
    rows: (page) => page.getByTestId('choose-variant-item').getByText(/^Row/),
    step: press,
  },
  {
    of: 'the items that typed digits may mean',
    worker: 'picker',
    fill: fillOrder,
    async open(handheld) {
      await open(handheld);
      const { page } = handheld;
      await page.getByTestId('LOCATION_ITEM_LIST_DROPDOWN').first().click();
      await page.getByText('Enter Bar Code Manually').click();
      await page.getByTestId('MANUAL_QR_HEADER_INPUT_FIELD').fill(BARCODE.slice(-4));
    },
    rows: (page) => page.getByTestId('variant-modal-item').getByText(/^Row/),
    step: press,
  },
  {
    of: 'the items that a manager looks into',
    worker: 'picker',
    fill(pod) {
      fillOrder(pod);
      pod.state.reviews.items[ORDER] = {
        orderDetails: { id: 1, orderId: ORDER, createdAt: 0 },
        skus: NAMES.map((name) => ({
          skuId: name,
          issueType: 'BARCODE_ISSUE',
          reviewState: 'PENDING',
          itemData: { skuId: name, name },
        })),
      };
      return NAMES;
    },
    async open(handheld) {
      await open(handheld);
      await handheld.page.getByTestId('REVIEW_BOX').click();
    },
    rows: (page) => page.getByTestId('REVIEW_EXPANDED').getByText(/^Row/),
  },
];
