import {
  filterCategoryByNameOrVariantName,
  getImageUrlCatalogue,
  getSortedCategoriesList,
} from './catalogRules';
import type { CatalogCategory, CatalogVariation } from './types';

const category = (display_name: string, ...variations: string[]): CatalogCategory => ({
  id: display_name,
  display_name,
  items: [{ product_id: 1, variations: variations.map((name, id) => ({ id, display_name: name })) }],
});

const MENU = [
  category('apple pies', 'Crumble'),
  category('Snacks', 'Dried Apple Rings', 'Nuts'),
  category('Banana bread'),
  { id: 0, display_name: 'Empty' },
];

it.each([
  ['APPLE', ['apple pies', 'Snacks'], true],
  ['d app', ['Snacks'], true],
  ['banana', ['Banana bread'], false],
  ['cherry', [], false],
])('searches the categories for "%s"', (text, names, isVariantMatched) => {
  const found = filterCategoryByNameOrVariantName(MENU, text);
  expect(found.filteredList.map(({ display_name }) => display_name)).toEqual(names);
  expect(found.isVariantMatched).toBe(isVariantMatched);
});

it('sorts a copy, capital letters first', () => {
  const names = getSortedCategoriesList(MENU).map(({ display_name }) => display_name);
  expect(names).toEqual(['Banana bread', 'Empty', 'Snacks', 'apple pies']);
  expect(MENU[0]?.display_name).toBe('apple pies');
});

it.each<[string, CatalogVariation[]]>([
  ['w_200/a', [{ id: 1, images: ['a', 'b'], inventory: { in_stock: true } }, { id: 2 }]],
  [
    'w_200,e_grayscale/a',
    [
      { id: 1, images: ['a'] },
      { id: 2, inventory: { in_stock: true } },
    ],
  ],
  [
    '',
    [
      { id: 1, images: [] },
      { id: 2, images: ['b'] },
    ],
  ],
  ['', []],
])('shows the picture "%s"', (path, variations) => {
  expect(getImageUrlCatalogue({ product_id: 1, variations })).toBe(path);
});
