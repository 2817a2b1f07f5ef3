// Milliseconds, unless a comment says otherwise.
export const API_TIMEOUT = 10000;
export const JOBS_POLLING_INTERVAL = 20000;
export const TASKS_PUTAWAY_POLLING_INTERVAL = 15000;
export const PR_FETCH_POLLING_INTERVAL = 15000;
export const PICKER_DEFAULT_INTERVAL = 8000;
export const MANAGER_DEFAULT_TIMER = 15000;
export const DEFAULT_POLL_TIMER = 10000;
export const CAFE_ORDERS_POLL_TIMER_MS = 15000;
/** Ticks of the picker home's poll between two looks at whether the store is open. */
export const API_COUNTER_DELAY_STORE_CONFIG = 15;
