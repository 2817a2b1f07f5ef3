import { filledText, optional, text } from '../checks';
import { type Domain, type Reply, refusal, route } from '../domain';
import { FRONT, pageHeaders } from '../protocol';
import { cataloguePage, historyPage, orderPage } from '../webPicker/html';

const html = (body: string): Reply => ({ status: 200, type: 'text/html; charset=utf-8', body });

/** The pages for flows that a store has not yet moved to the app's own screens. */
export const webPicker: Domain<Record<string, never>> = {
  opening: () => ({}),
  routes: [
    route('GET', `${FRONT}/order`, {
      headers: pageHeaders,
      query: { orderId: filledText, cafeOrder: optional(text) },
      answer: ({ pod, query }) => {
        const order = pod.state.orders.byId[query.orderId];
        return order ? html(orderPage(pod, order)) : refusal(`There is no order ${query.orderId}`, 1, 404);
      },
    }),
    route('GET', `${FRONT}/history`, {
      headers: pageHeaders,
      answer: ({ pod }) => html(historyPage(Object.values(pod.state.orders.byId))),
    }),
    route('GET', `${FRONT}/catalogue`, {
      headers: pageHeaders,
      query: { id: filledText },
      answer: ({ pod }) => html(cataloguePage(pod)),
    }),
  ],
};
