import { handlerDeIdTransform } from './handoverRules';
import { validateScannedBarcode } from './scanRules';

const ORDER = '9041201755';
const [order] = handlerDeIdTransform([
  {
    order_id: ORDER,
    handover_state: 'NEW',
    handover_type: 'TYPE_NORMAL',
    packaging_bag_qr_codes: ['RUB-000170', '171'],
  },
]);

test.each<[string, 'scanned' | 'typed', 'bill' | 'bags', boolean]>([
  [ORDER, 'scanned', 'bill', true],
  ['41201', 'typed', 'bill', true],
  ['12016', 'typed', 'bill', false],
  ['', 'scanned', 'bill', false],
  ['RUB-000170', 'scanned', 'bags', true],
  ['rub-000170', 'scanned', 'bags', false],
  ['0170', 'typed', 'bags', true],
  ['0171', 'typed', 'bags', false],
  ['0170', 'scanned', 'bags', false],
])('"%s", %s, for an order known by its %s: %s', (text, entry, proof, belongs) => {
  expect(validateScannedBarcode(text, entry === 'scanned', ORDER, proof === 'bags', order)).toBe(belongs);
});
