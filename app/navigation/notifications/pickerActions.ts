/** What other parts of the app can ask of the picker's home, for example when a push message comes. */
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
