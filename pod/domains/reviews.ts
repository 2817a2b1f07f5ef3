import { type Domain, route, success } from '../domain';
import { TASKS, taskHeaders } from '../protocol';

/** What pickers flagged and a manager has yet to decide, by order job id. */
interface ReviewsState {
  items: Record<string, unknown>;
  photos: Record<string, unknown>;
  bags: Record<string, unknown>;
}

const count = (reviews: Record<string, unknown>) => Object.keys(reviews).length;

export const reviews: Domain<ReviewsState> = {
  opening: () => ({ items: {}, photos: {}, bags: {} }),
  routes: [
    route('GET', `${TASKS}/api/v1/manager/reviewOrdersCount`, {
      headers: taskHeaders,
      answer: ({ pod }) => {
        const { items, photos, bags } = pod.state.reviews;
        return success({
          count: count(items),
          imageUploadIssueCount: count(photos),
          removePackagingIssueCount: count(bags),
        });
      },
    }),
  ],
};
