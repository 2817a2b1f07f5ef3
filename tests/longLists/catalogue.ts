import type { CatalogCategory } from '@/features/catalogue/types';
import type { Pod } from '../../pod/pod';
import { openFromMenu } from '../steps';
import { type Handheld, type LongList, lookInside, NAMES } from './list';

const fillMenu = (pod: Pod, data: CatalogCategory[]) => {
  pod.answers = [{ path: '*/data-service/menu', status: 200, body: { statusCode: 0, data }, times: 99 }];
  return NAMES;
};

async function openCatalogue({ page }: Handheld) {
  await openFromMenu(page, 'Product Catalogue');
  await page.getByText('1. Marigold Lane, Old Harbour').click();
}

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
    step: lookInside,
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
    step: lookInside,
  },
];
