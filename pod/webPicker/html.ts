import path from 'node:path';
import type { PickerOrderJob } from '@/orders/types';
import { browserScript } from '../browserScript';
import { pictureAddress } from '../pictures/pictures';
import type { Pod } from '../pod';
import { PRODUCTS } from '../store/products';

const ENTITIES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };
const safe = (value: unknown) => String(value ?? '').replace(/[&<>"]/g, (sign) => ENTITIES[sign] ?? sign);

const script = (name: string) =>
  `<script>${browserScript(path.join(__dirname, `${name}.ts`)).replaceAll('</script', '<\\/script')}</script>`;

/** Stands in every page where the app's own first script goes. */
export const START_SCRIPT = "'START'";

const STYLES = `
  * { box-sizing: border-box }
  body { margin: 0; font: 15px/1.4 system-ui, sans-serif; color: #1f2430; background: #f4f5f8 }
  header { display: flex; align-items: center; gap: 8px; padding: 10px 12px; background: #fff;
    border-bottom: 1px solid #dfe2ea }
  h1 { font-size: 17px; margin: 0; flex: 1 }
  main { padding: 12px; display: grid; gap: 12px }
  section { background: #fff; border-radius: 12px; padding: 12px }
  h2 { font-size: 13px; margin: 0 0 8px; color: #5c6475 }
  ul { list-style: none; margin: 0; padding: 0; display: grid; gap: 10px }
  li { display: flex; align-items: center; gap: 10px }
  li span { flex: 1 } li small { display: block; color: #5c6475 }
  img { width: 44px; height: 44px }
  .actions { display: grid; grid-template-columns: 1fr 1fr; gap: 8px }
  button, a.button { font: inherit; color: #1f2430; text-decoration: none; text-align: center; padding: 10px;
    border: 1px solid #c9cedb; border-radius: 10px; background: #fff; cursor: pointer }
  button:active { background: #eef0f6 }
  #messages { font: 12px/1.5 ui-monospace, monospace; overflow-wrap: anywhere }
  #messages div { display: -webkit-box; -webkit-box-orient: vertical; -webkit-line-clamp: 2; overflow: hidden;
    margin-bottom: 6px }
  #messages:empty::before { content: 'Nothing yet'; color: #5c6475 }
`;

const page = (title: string, content: string, data: unknown = null) => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>${safe(title)}</title>
<script>window.relayStart = ${START_SCRIPT}</script>
${script('relay')}
<style>${STYLES}</style>
</head>
<body>
<header><button data-call="headerBackBtnClick" aria-label="Back to the app">←</button><h1>${safe(title)}</h1></header>
<main>
${content}
<section><h2>Signed in</h2><div id="identity">Waiting for the app…</div></section>
<section><h2>Messages from the app</h2><div id="messages" role="log"></div></section>
</main>
<script id="data" type="application/json">${JSON.stringify(data).replaceAll('<', '\\u003c')}</script>
${script('client')}
</body>
</html>`;

const button = (name: string, label: string) => `<button data-call="${name}">${label}</button>`;

const itemRow = (pod: Pod, image: string | undefined, name: string, detail: string) =>
  `<li><img alt="" src="${pictureAddress(pod, image ?? '')}"><span>${safe(name)}<small>${safe(detail)}</small></span></li>`;

export function orderPage(pod: Pod, order: PickerOrderJob) {
  const rows = (order.orderData ?? []).flatMap(({ locationId, items }) =>
    (items ?? []).flatMap((item) =>
      item
        ? [
            itemRow(
              pod,
              item.imageIds?.[0],
              item.name ?? '',
              `${item.availableQuantity} × ${item.variant}, ${locationId}`,
            ),
          ]
        : [],
    ),
  );
  return page(
    `Order ${order.orderJobId}`,
    `<section><h2>${safe(order.stateDesc)}</h2><ul>${rows.join('')}</ul></section>
<section><h2>Go on in the app</h2><div class="actions">
${button('navigateToPackaging', 'Pack the order')}
${button('navigateToOrderSummary', 'Order summary')}
${button('navigateToHandoverSlot', 'Pigeon hole')}
${button('printPdfV3', 'Print the bill')}
</div></section>
<section><h2>Device</h2><div class="actions">
${button('askCameraPermission', 'Ask for the camera')}
${button('toggleHardwareBackBtnListener', 'Take the back key')}
${button('openPrinterSettings', 'Printer settings')}
${button('loggedOut', 'Log out')}
</div></section>`,
    order,
  );
}

export function historyPage(orders: PickerOrderJob[]) {
  const rows = orders.map(
    ({ orderJobId, stateDesc }) =>
      `<li><span>${safe(orderJobId)}<small>${safe(stateDesc)}</small></span><a class="button" href="order?orderId=${encodeURIComponent(orderJobId)}">Open</a></li>`,
  );
  return page('Order history', `<section><ul>${rows.join('')}</ul></section>`);
}

export function cataloguePage(pod: Pod) {
  const rows = PRODUCTS.map(({ image, name, variant, price }) =>
    itemRow(pod, image, name, `${variant}, ₹${price}`),
  );
  return page('Catalogue', `<section><ul>${rows.join('')}</ul></section>`);
}
