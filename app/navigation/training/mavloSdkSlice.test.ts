import reducer, { MavloSDKSliceAction as actions, initialMavloSDKState } from './mavloSdkSlice';

it.each([
  [{ totalAnnouncementCount: 2, announcementObject: '{"key":"a"}' }, 2, { key: 'a' }],
  [{ announcementObject: 'no JSON' }, 0, null],
  [undefined, 7, { key: 'old' }],
])('stores the announcement details %j', (details, totalAnnouncementCount, announcementObject) => {
  const held = reducer(
    initialMavloSDKState,
    actions.updateMavloAnnouncementDetails({
      totalAnnouncementCount: 7,
      announcementObject: '{"key":"old"}',
    }),
  );
  const state = reducer(held, actions.updateMavloAnnouncementDetails(details));
  expect(state.announcementDetails).toEqual({ totalAnnouncementCount, announcementObject });
});
