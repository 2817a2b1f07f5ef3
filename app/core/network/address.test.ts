import { encodeJsonValue, fillPath, withoutQuery, withQuery } from './address';

it.each([
  ['path', fillPath('/job/{0}/{1}', 'a/b?#', undefined), '/job/a%2Fb%3F%23/'],
  [
    'query',
    withQuery('/jobs', { ids: '1,2', code: 'x&y=1', none: undefined }),
    '/jobs?ids=1,2&code=x%26y%3D1',
  ],
  ['longer query', withQuery('/jobs?a=1', { b: true }), '/jobs?a=1&b=true'],
  ['scan in a filter', decodeURIComponent(encodeJsonValue('"},{"')), '\\"},{\\"'],
  ['address for a report', withoutQuery('https://a.b/c?otp=1#d'), 'https://a.b/c'],
])('%s', (_name, actual, expected) => expect(actual).toBe(expected));
