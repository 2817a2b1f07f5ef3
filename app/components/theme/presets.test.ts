import { margin } from './layout';
import { bodyFont, captionFont } from './typography';

test('sides and presets fall back to their defaults when left out or empty', () => {
  expect(margin(1, 2, 3)).toEqual({ marginTop: 1, marginRight: 2, marginBottom: 3, marginLeft: 2 });
  expect(bodyFont(0)).toEqual(bodyFont());
  expect(captionFont('', 12)).toEqual({ ...captionFont(), fontSize: 12 });
});
