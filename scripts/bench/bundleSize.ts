import { measureAndroidBundle } from '../androidBundle';
import type { Figure } from './figure';

export const bundleSize: Figure = { title: 'Android bundle', measure: measureAndroidBundle };
