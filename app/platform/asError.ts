export const asError = (error: unknown) => (error instanceof Error ? error : new Error(String(error)));
