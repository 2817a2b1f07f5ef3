import { LoggerUtil } from '@/core/logging/loggerUtil';
import { setTriageActions } from '@/core/network/networkModule';
import { onAppObsolate, onAuthRevoked } from '@/core/session/sessionService';
import { setPersistor } from '@/core/store/savedRecords';
import { fillStore } from '@/core/store/store';
import { appState } from '@/platform/appState';
import { storeConfig } from './storeConfig';

/** The one store of the process. Code that needs the store before the first screen imports this module first. */
export const { store, persistor } = storeConfig();

fillStore(store);
setPersistor(persistor);
setTriageActions({ onAuthRevoked, onAppObsolate });

// A timer saves the changes. Android stops timers in the background, and may end the process there, so they
// are saved when the app leaves the foreground.
appState.addListener((state) => {
  if (state !== 'active') persistor.flush().catch((error) => LoggerUtil.logErrorEvent(error));
});
