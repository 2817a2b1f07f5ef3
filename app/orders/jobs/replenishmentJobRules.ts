const SHOWN_ID_LENGTH = 6;

/** The task id as shown: "#" and its last six characters. */
export const getTrimReplenishmentTaskId = (taskId?: string) =>
  taskId ? `#${taskId.slice(-SHOWN_ID_LENGTH)}` : '# ';
