/** What is asked of the picker's home from outside, as by a push message. */
interface PickerActions {
  fetchPickingJobsOnNative(options: { redirectToOrderScreen: boolean }): void;
  navigateToPickingHomescreenOnNewOrder(): void;
}

let pickerActions: PickerActions | undefined;

/** Start-up hands them over before any message can come. */
export function setPickerActions(actions: PickerActions) {
  pickerActions = actions;
}

export function picker(): PickerActions {
  if (!pickerActions) throw new Error('A push message came before start-up set the picker actions');
  return pickerActions;
}
