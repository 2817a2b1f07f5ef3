import type { CatalogCategory } from '@/features/catalogue/types';
import type { Pod } from '../../pod/pod';
import { openFromMenu } from '../steps';
import { type Handheld, type LongList, NAMES } from './list';

const fillMenu = (pod: Pod, data: CatalogCategory[]) => {
  pod.answers = [{ path: '*/data-service/menu', status: 200, body: { statusCode: 0, data }, times: 99 }];
  return NAMES;
};

async function openCatalogue({ page }: Handheld) {
  await openFromMenu(page, 'Product Catalogue');
  await page.getByText('1. Marigold Lane, Old Harbour').click();
}

const looksInside: LongList['step'] = async ({ back }, row) => {
  await row.click();
  await back();
};

export const CATALOGUE_LISTS: LongList[] = [
  {
    of: 'the categories of the catalogue',
    worker: 'manager',
    fill: (pod) =>
      fillMenu(
        pod,
        NAMES.map((name) => ({ id: name, display_name: name })),
      ),
    open: openCatalogue,
    rows: (page) => page.getByText(/^Row/),
    step: looksInside,
  },
  {
    of: 'the products of a category',
    worker: 'manager',
    fill: (pod) =>
      fillMenu(pod, [
        {
          id: 1,
          display_name: 'Novelties',
          items: NAMES.map((name) => ({ product_id: name, display_name: name })),
        },
      ]),
    async open(handheld) {
      await openCatalogue(handheld);
      await handheld.page.getByText('Novelties').click();
    },
    rows: (page) => page.getByText(/^Row/),
    step: looksInside,
  },
];
