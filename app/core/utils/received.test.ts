import type { ApiResponseBody } from '@/core/network/networkTypes';
import { safeJsonParse } from './jsonUtils';
import { withoutNulls } from './received';

interface Line {
  id: string;
  note?: string;
}
interface Order {
  lines: Line[];
}

// The type check takes part in this test: it reports a marked line that compiles.
test('what was received fits only a type that expects null, and keeps its nulls', () => {
  const body: ApiResponseBody<Order, { first: Line }> = JSON.parse(
    '{"data":{"lines":null},"first":{"id":"1","note":null}}',
  );
  // @ts-expect-error an empty list may be null
  const order: Order | null | undefined = body.data;
  // @ts-expect-error so may an optional member, also beside `data`
  const first: Line = body.first;
  // @ts-expect-error and in JSON text
  const parsed: Line | null = safeJsonParse<Line>('{"id":"2","note":null}');
  const id: string = body.first.id;
  expect([order?.lines, first.note, parsed?.note, id]).toEqual([null, null, null, '1']);
});

test('withoutNulls drops null alone, and from a copy', () => {
  const record = { gone: null, none: 0, blank: '', off: false, inner: { kept: null } };
  expect(withoutNulls(record)).toStrictEqual({ none: 0, blank: '', off: false, inner: { kept: null } });
  expect(record.gone).toBeNull();
  expect(withoutNulls(null)).toEqual({});
});
