import reducer, { itemReviewsInitState } from './itemReviewsReducer';

it('lists the oldest review first and keeps the list while a poll brings nothing new', () => {
  const fetch = () =>
    ['10:05', '09:00', '09:30'].map((time) => ({
      orderDetails: { id: time, orderId: time, createdAt: `2024-03-05T${time}:00Z` },
    }));
  const add = (items = fetch()) => ({ type: 'ADD_REVIEW_ITEMS', payload: { items } }) as const;
  const first = reducer(itemReviewsInitState, add());
  expect(first.items.map((item) => item.orderDetails.id)).toEqual(['09:00', '09:30', '10:05']);
  expect(reducer(first, add()).items).toBe(first.items);

  const later = reducer(first, add(fetch().slice(1)));
  expect(later.items).toHaveLength(2);
  expect(later.items[0]).toBe(first.items[0]);
});
