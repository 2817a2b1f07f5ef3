import { getCdnImageURL, getCompressedCdnImageURL } from './resources';

test('a picture that comes as a whole address is asked for there', () => {
  const address = 'https://media.store.example/products/milk.png?v=2';
  expect([getCdnImageURL(address), getCompressedCdnImageURL(address)]).toEqual([address, address]);
});
