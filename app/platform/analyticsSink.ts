import { AnalyticsSinkModule } from './hostModules';

export const analyticsSink = {
  logEvent: async (name: string, parameters: Record<string, unknown> = {}) => {
    await AnalyticsSinkModule.logEvent(name, parameters);
  },
};
