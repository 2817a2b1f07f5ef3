import { formatTotal } from './orderSummaryRules';

test.each([
  [0, '₹0.00'],
  [10, '₹10.00'],
  [123.456, '₹123.46'],
  // Halves that binary fractions store a little too small.
  [1.005, '₹1.01'],
  [1010.075, '₹1010.08'],
  [0.1 + 0.2, '₹0.30'],
])('a total of %p is shown as %s', (amount, text) => expect(formatTotal(amount)).toBe(text));
