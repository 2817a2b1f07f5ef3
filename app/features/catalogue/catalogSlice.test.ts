import catalog, { CatalogSliceAction as actions, getMenuOfStore } from './catalogSlice';

it('shows a menu only for its own store, also after a failed fetch', () => {
  const menu = [{ id: 1, display_name: 'Fruit', items: [] }];
  const filled = catalog(undefined, actions.addSelectedStoreMenu(menu, '12'));
  const failed = catalog(filled, actions.updateError('Failed'));
  expect(getMenuOfStore(failed, '12')).toEqual(menu);
  expect(getMenuOfStore(failed, '13')).toEqual([]);
  expect(catalog(filled, actions.addSelectedStoreMenu(structuredClone(menu), '12'))).toBe(filled);
});
