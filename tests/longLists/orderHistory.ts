import type { Page } from 'playwright/test';
import type { Pod } from '../../pod/pod';
import { STORE } from '../../pod/store/stores';
import { button, openFromMenu } from '../steps';
import { fillOrders } from './fill';
import { type Handheld, type LongList, lookInside, NAMES } from './list';

const ON_A_PAGE = 10;

const cards = (page: Page) => page.getByTestId('order-job-card-main');

const openHistory = ({ page }: Handheld) => openFromMenu(page, 'Order History');

/** One past order, whose items lie in groups. */
function fillOrder(pod: Pod) {
  const items = NAMES.map((name) => ({ itemId: name, name, quantity: 1, storePrice: 10 }));
  const groups = [{ items: items.slice(0, 25) }, { items: items.slice(25) }];
  const content = [{ orderJobId: '412101', state: 'DELIVERED', items: groups }];
  pod.answers = [
    {
      path: '*get-history',
      status: 200,
      body: { statusCode: 0, data: { content, totalPages: 1 } },
      times: 99,
    },
  ];
  return NAMES;
}

export const ORDER_HISTORY_LISTS: LongList[] = [
  {
    of: 'the past orders on a page',
    worker: 'manager',
    fill: (pod) => fillOrders(pod, 'DELIVERED').slice(0, ON_A_PAGE),
    open: openHistory,
    rows: (page) => cards(page).getByText(/^4121\d\d$/),
    step: lookInside,
  },
  {
    of: 'the items of a past order',
    worker: 'manager',
    fill: fillOrder,
    async open(handheld) {
      await openHistory(handheld);
      await cards(handheld.page).click();
    },
  },
  {
    of: 'the stores that the order history can be narrowed to',
    worker: 'manager',
    fill: () => NAMES,
    async open(handheld) {
      const { page } = handheld;
      const stores = NAMES.map((name, index) => ({ ...STORE, id: String(index), name }));
      await page.evaluate((storeInfo) => {
        const login = JSON.parse(localStorage.getItem('AUTH_STORE') ?? '');
        localStorage.setItem('AUTH_STORE', JSON.stringify({ ...login, storeInfo }));
      }, stores);
      await page.reload();
      await openHistory(handheld);
      await button(page, 'Filters').click();
    },
    step: (_handheld, row) => row.locator('xpath=preceding-sibling::*').click(),
  },
];
