import { Constants } from '@/core/config/constants';

const originOf = (address: string) => /^[a-z][a-z\d+.-]*:\/\/[^/?#\\]*/i.exec(address)?.[0];

/** Whether a message comes from one of the web picker's own pages. Only those may use the app. */
export function isFromPickerPage(address: string, sender: string) {
  const base = Constants.getPickerServiceBaseUrl();
  const origin = originOf(base);
  return (
    origin !== undefined &&
    address.startsWith(base) &&
    originOf(address) === origin &&
    originOf(sender) === origin
  );
}

/** A value as it is written in a script. */
const literal = (value: unknown) =>
  (JSON.stringify(value) ?? 'undefined').replace(/[\u2028\u2029]/g, (sign) =>
    sign === '\u2028' ? '\\u2028' : '\\u2029',
  );

/**
 * A script that does nothing in a page that is not the web picker's. Such a page may have replaced the
 * browser's functions to learn what the script holds, so the origins are compared without any.
 */
function inPickerPage(body: string) {
  const base = Constants.getPickerServiceBaseUrl();
  return `(function () {
  "use strict";
  if (location.origin !== ${literal(originOf(base))}) return;
  if (location.href.slice(0, ${base.length}) !== ${literal(base)}) return;
  ${body}
})();true;`;
}

export interface PageCall {
  call: string;
  values: unknown[];
}

/**
 * Gives the page its global object `Android`. A call reaches the app as a message, which can't return
 * anything: so the page gets all return values beforehand. Methods that only return a value send no message.
 */
export const makeInterfaceScript = (methods: string[], results: Record<string, unknown>) =>
  inPickerPage(`var results = ${literal(results)};
  var app = (window.Android = window.Android || {});
  Object.keys(results).forEach(function (name) {
    app[name] = function () {
      return results[name];
    };
  });
  ${literal(methods)}.forEach(function (name) {
    app[name] = function () {
      var call = { call: name, values: Array.prototype.slice.call(arguments) };
      window.ReactNativeWebView.postMessage(JSON.stringify(call));
      return results[name];
    };
  });`);

export interface StorageEntry {
  area: 'sessionStorage' | 'localStorage';
  key: string;
  text: string;
}

/** Each block of entries ends silently at the first that the page can't store. */
export const makeStorageScript = (...blocks: StorageEntry[][]) =>
  inPickerPage(
    blocks
      .map((entries) => {
        const writes = entries.map(
          ({ area, key, text }) => `window.${area}.setItem(${literal(key)}, ${literal(text)});`,
        );
        return `try {\n    ${writes.join('\n    ')}\n  } catch (error) {}`;
      })
      .join('\n  '),
  );
