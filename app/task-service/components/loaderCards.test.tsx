import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { ItemDetailsCard } from '@/components/reusable/ItemDetailsCard';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { LocationCard } from '@/features/rack-management/components/LocationCard';
import { AutoCloseImpression, type AutoCloseImpressionProps } from './AutoCloseImpression';
import { ChooseVariant } from './ChooseVariant';
import { ExpandableItemCard } from './ExpandableItemCard';
import { ItemAlreadyPlaced } from './ItemAlreadyPlaced';
import { ItemPlaced } from './ItemPlaced';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const item = (sku_id: string, more = {}) => ({
  sku_id,
  name: `Item ${sku_id}`,
  variant: '500 ml',
  expiry_date: '2025-01-05',
  total_quantity: 12,
  ...more,
});

function CardList({ onRemove }: { onRemove: () => void }) {
  const [open, setOpen] = useState(-1);
  return [0, 1].map((index) => (
    <ItemDetailsCard
      clickedMenuIndex={open}
      id={`SKU${index}`}
      itemIndex={index}
      key={index}
      onRemoveItem={onRemove}
      setClickedMenuIndex={setOpen}
      showRemoveButton
    />
  ));
}

function ScreenWithNotice({ hasNotice, onBack }: { hasNotice: boolean; onBack: () => boolean }) {
  useHardwareBackHandler(() => onBack());
  return hasNotice ? <AutoCloseImpression /> : null;
}

test('at most one card of a list has its menu open', () => {
  const onRemove = jest.fn();
  render(<CardList onRemove={onRemove} />);
  const tapDots = (index: number) =>
    fireEvent.press(screen.getAllByTestId('openRemoveTooltipItemDetailCard')[index] ?? screen.root);
  const actions = () => screen.queryAllByText('Remove Item');
  tapDots(0);
  tapDots(1);
  expect(actions()).toHaveLength(1);
  fireEvent.press(screen.getByTestId('removeBtnItemDetailCard'));
  expect(onRemove.mock.calls).toEqual([['SKU1']]);
  expect(actions()).toHaveLength(0);
  tapDots(0);
  tapDots(0);
  expect(actions()).toHaveLength(0);
});

test('the variant chooser starts with the first candidate and reports its closing once it has slid out', () => {
  const onClose = jest.fn();
  const onSubmit = jest.fn();
  const onHover = jest.fn();
  render(
    <ChooseVariant
      items={[item('T1', { copyFromSkuId: 'SKU1' }), item('T2', { copyFromSkuId: 'SKU2' })]}
      onClose={onClose}
      onItemSelectionHover={onHover}
      onSubmit={onSubmit}
      title="CHOOSE_VARIANT"
    />,
  );
  fireEvent.press(screen.getByTestId('selectBtnChooseVariant'));
  expect(onHover).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('SKU ID: SKU2'));
  fireEvent.press(screen.getByTestId('selectBtnChooseVariant'));
  expect(onSubmit.mock.calls).toEqual([['T1'], ['T2']]);
  expect(onHover.mock.calls).toEqual([['T2']]);

  fireEvent.press(screen.getByTestId('goBackBtnChooseVariant'));
  act(() => jest.advanceTimersByTime(199));
  expect(onClose).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(1));
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('an unfolded item shows N/A for whatever is not known', () => {
  render(<ExpandableItemCard item={item('SKU1')} skuMetadata={{ barcodes: ['1', '2'], shelfLife: 0 }} />);
  fireEvent.press(screen.getByTestId('tstItemDetailsCollapsedOnPress'));
  expect(screen.getByTestId('Shelf Life:')).toHaveTextContent('Shelf Life: N/A');
  expect(screen.getByTestId('Barcode:')).toHaveTextContent('Barcode: 2 Barcode(s)');
  expect(screen.queryByTestId('tstItemDetailsCollapsedOnPress')).toBeNull();
  fireEvent.press(screen.getByTestId('tstCloseBtn'));
  expect(screen.queryByTestId('Shelf Life:')).toBeNull();
});

test.each([
  [12, 'x 10 (out of 12)'],
  [8, 'x 8 (out of 8)'],
])('of %i placed units the card counts those that fit in the bin', (total_quantity, text) => {
  const primary_location = { location_id: 'A-1-1', location_qr_code: 'QR', capacity: 10 };
  render(<ItemPlaced item={item('SKU1', { total_quantity, primary_location })} showCapacity showQuantity />);
  expect(screen.getByText(text)).toBeOnTheScreen();
});

test.each([
  ['FULL', 'Full'],
  ['free', 'Free'],
  ['XX', 'XX'],
  ['', 'N/A'],
])('a location says how much space it has: %s', (availableSpace, text) => {
  render(<LocationCard availableSpace={availableSpace} physicalInventory={0} rank={0} />);
  expect(screen.getByTestId('tstAvailableSpace')).toHaveTextContent(text);
  expect(screen.getByTestId('tstPhysicalInv')).toHaveTextContent('0');
  expect(screen.getByTestId('tstRank')).toHaveTextContent('Rank: N/A');
});

test('a repeated scan is told by its code before its item, and only a tap outside closes the notice', () => {
  const onClose = jest.fn();
  const notice = { isVisible: true, onClose, text: 'Already placed', item: item('SKU1') };
  render(<ItemAlreadyPlaced {...notice} barcode="8901" />);
  expect(screen.queryByText('Item SKU1')).toBeNull();
  fireEvent.press(screen.getByText('8901'));
  expect(onClose).not.toHaveBeenCalled();
  fireEvent.press(screen.getByTestId('closeBtnDismissable'));
  expect(onClose).toHaveBeenCalledTimes(1);
  screen.rerender(<ItemAlreadyPlaced {...notice} barcode="" />);
  expect(screen.getByText('Item SKU1')).toBeOnTheScreen();
});

describe('notice', () => {
  const placed = item('SKU1');
  test.each<[AutoCloseImpressionProps, string]>([
    [{ showQRCodeMessage: true, locationId: 'A-1', itemPlaced: placed }, 'Go to A-1 and Scan QR Code'],
    [{ showWrongItemErrorMessage: true }, 'Item Not Part Of Put Away'],
    [{ itemPlaced: placed, locationId: 'A-1' }, 'Item Placed In A-1'],
    [{ showItemPickMessage: true, itemPickVerbiage: { title: 'Scan to begin' } }, 'Scan to begin'],
  ])('shows the first message that applies: %j', (props, text) => {
    render(<AutoCloseImpression {...props} />);
    expect(screen.getByText(text)).toBeOnTheScreen();
  });

  test('is over three seconds after the last change of its closing', () => {
    const first = jest.fn();
    const second = jest.fn();
    render(<AutoCloseImpression onClose={first} />);
    act(() => jest.advanceTimersByTime(2900));
    screen.rerender(<AutoCloseImpression onClose={second} />);
    act(() => jest.advanceTimersByTime(2999));
    expect(second).not.toHaveBeenCalled();
    act(() => jest.advanceTimersByTime(1));
    expect(second).toHaveBeenCalledTimes(1);
    expect(first).not.toHaveBeenCalled();
  });

  test('keeps the back key from the screen, which subscribes anew at every drawing', async () => {
    jest.useRealTimers();
    const onBack = jest.fn(() => true);
    const pressBack = async () => {
      await act(async () => undefined);
      DeviceEventEmitter.emit('hardwareBackPress');
    };
    render(<ScreenWithNotice hasNotice onBack={onBack} />);
    await pressBack();
    screen.rerender(<ScreenWithNotice hasNotice onBack={onBack} />);
    await pressBack();
    expect(onBack).not.toHaveBeenCalled();
    screen.rerender(<ScreenWithNotice hasNotice={false} onBack={onBack} />);
    await pressBack();
    expect(onBack).toHaveBeenCalledTimes(1);
  });
});
