import { render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { BatchDateType } from '@/core/texts/skuVocabulary';
import { Stepper } from '../Stepper';
import { STEPPER_TEST_IDS } from '../Stepper/Stepper.styles';
import { TaskCard } from '../TaskCard';
import { ItemCard } from './ItemCard';
import { IPosition } from './itemCardDate';

const date = { date: '12 Oct', dateType: BatchDateType.PACKAGING };

test.each<[string, ComponentProps<typeof ItemCard>, string[]]>([
  ['a quantity of 0 counts', { qty: 0 }, ['x 0']],
  ['a quantity given as a text is none', { qty: '5' }, []],
  ['the date has the label of its kind', { date }, ['MFD DT. 12 Oct']],
  ['or one of its own', { date: { ...date, dateTypeText: 'PKG ' } }, ['PKG 12 Oct']],
  ['or none for several batches', { date: { date: '3 batches', multipleBatches: true } }, ['3 batches']],
  ['or no badge without a date', { date: { ...date, date: '' } }, []],
  [
    'without a price the date stands alone',
    { date: { ...date, postion: IPosition.RIGHT_BOTTOM } },
    ['MFD DT. 12 Oct'],
  ],
])('item card: %s', (_case, props, texts) => {
  render(<ItemCard {...props} />);
  expect(screen.queryAllByText(/./).map((element) => element.props.children)).toEqual(texts);
});

test.each([
  [-5, 'Expired'],
  [0, 'Expired'],
  [1, 'soon'],
])('a task card with %d seconds left reads %s', (time_left_in_seconds, text) => {
  render(<TaskCard id="1" prExpiryTimer={{ time_left_in_seconds, formatted_time: 'soon' }} />);
  expect(screen.getByText(text)).toBeOnTheScreen();
});

test.each([
  [0, true, [0, 0, 0]],
  [2, false, [3, 2, 0]],
  [2, true, [3, 1, 1]],
  [4, true, [3, 3, 0]],
])('%d steps reached, current one marked: %s', (activeStep, showActiveStepIcon, counts) => {
  render(<Stepper activeStep={activeStep} items={['A', 'B', 'C']} showActiveStepIcon={showActiveStepIcon} />);
  const { STEP_ITEM, STEP_COMPLETED, STEP_ACTIVE } = STEPPER_TEST_IDS;
  expect([STEP_ITEM, STEP_COMPLETED, STEP_ACTIVE].map((id) => screen.queryAllByTestId(id).length)).toEqual(
    counts,
  );
});
