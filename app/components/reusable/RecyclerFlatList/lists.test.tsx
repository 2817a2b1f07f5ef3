import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { GenericList } from '../GenericList';
import { LocationList } from '../LocationList';
import { RecyclerFlatList } from './RecyclerFlatList';

// Nothing has a size here, so the list would draw no row.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => {
  const layout = (height: number) => () => ({ x: 0, y: 0, width: 400, height });
  return {
    ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
    measureParentSize: layout(900),
    measureFirstChildLayout: layout(900),
    measureItemLayout: layout(100),
  };
});

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a long list draws the rows in sight, and again only those whose record was replaced', () => {
  const drawn = jest.fn();
  const renderItem = ({ item }: { item: { id: number } }) => {
    drawn(item.id);
    return <Text>{`Job ${item.id}`}</Text>;
  };
  const list = Array.from({ length: 500 }, (_, id) => ({ id }));
  const draw = (dataList: { id: number }[]) => (
    <RecyclerFlatList
      cardHeight={100}
      dataList={dataList}
      keyExtractor={({ id }) => String(id)}
      renderItem={renderItem}
    />
  );
  render(draw([]));
  expect(screen.toJSON()).toBeNull();

  screen.rerender(draw(list));
  // Rows are added in small portions.
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.getByText('Job 0')).toBeOnTheScreen();
  expect(screen.getAllByText(/Job/).length).toBeLessThan(30);

  drawn.mockClear();
  screen.rerender(draw([...list]));
  expect(drawn).not.toHaveBeenCalled();
  screen.rerender(draw(list.map((job) => (job.id === 2 ? { ...job } : job))));
  expect(drawn.mock.calls).toEqual([[2]]);
});

test('records that can’t be told apart have a row each', () => {
  render(
    <RecyclerFlatList
      cardHeight={100}
      dataList={[{ crate: 'one' }, { crate: 'two' }]}
      keyExtractor={String}
      renderItem={({ item }) => <Text>{item.crate}</Text>}
    />,
  );
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.getAllByText(/one|two/)).toHaveLength(2);
});

test('a size that is reported late does no harm when the list has become shorter meanwhile', () => {
  const draw = (dataList: string[]) => (
    <RecyclerFlatList
      cardHeight={100}
      dataList={dataList}
      keyExtractor={String}
      renderItem={({ item }) => <Text>{item}</Text>}
    />
  );
  render(draw(['first', 'second', 'third']));
  act(() => jest.advanceTimersByTime(1000));
  const sizeReports = screen.root
    .findAll((view) => typeof view.type === 'string' && view.props.style?.position === 'absolute')
    .flatMap((row) => row.props.onLayout ?? []);
  expect(sizeReports).toHaveLength(3);

  screen.rerender(draw(['third']));
  act(() => {
    for (const report of sizeReports) report({ nativeEvent: { layout: { width: 400, height: 100 } } });
  });
  expect(screen.getByText('third')).toBeOnTheScreen();
});

test('a menu tells entries with the same id apart', () => {
  const first = jest.fn();
  const second = jest.fn();
  render(
    <GenericList
      listItems={[
        { id: '1', text: 'Enter', pressHandler: first },
        { id: '1', text: 'Remove', pressHandler: second },
      ]}
    />,
  );
  fireEvent.press(screen.getByText('Remove'));
  expect(second).toHaveBeenCalledWith('1');
  expect(first).not.toHaveBeenCalled();
});

test('a location folds when it is done, unfolds when it no longer is, and by hand in between', () => {
  const draw = (isDone: boolean, hideViewHideCTA = false) => (
    <LocationList
      list={[{ locationId: 'A-1-1', children: <Text>Milk</Text>, showSuccessIcon: isDone, hideViewHideCTA }]}
    />
  );
  const expectShown = (isShown: boolean) => expect(screen.queryByText('Milk') !== null).toBe(isShown);
  render(draw(false));
  expectShown(true);
  screen.rerender(draw(true));
  expectShown(false);
  fireEvent.press(screen.getByText('+ View Items'));
  expectShown(true);
  fireEvent.press(screen.getByText('- Hide Items '));
  expectShown(false);
  screen.rerender(draw(true, true));
  expect(screen.queryByText('+ View Items')).toBeNull();
  screen.rerender(draw(false));
  expectShown(true);
});
