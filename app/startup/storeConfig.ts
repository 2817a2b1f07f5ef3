import { configureStore } from '@reduxjs/toolkit';
import { FLUSH, PAUSE, PERSIST, PURGE, persistStore, REGISTER, REHYDRATE } from 'redux-persist';
import { isDevAppEnv } from '@/core/config/constants';
import rootReducer from './rootReducer';

/** Builds the application store and starts to read the saved state. To be called once, while the app loads. */
export function storeConfig() {
  const store = configureStore({
    reducer: rootReducer,
    middleware: (getDefault) =>
      getDefault({
        serializableCheck: { ignoredActions: [FLUSH, REHYDRATE, PAUSE, PERSIST, PURGE, REGISTER] },
      }),
    devTools: isDevAppEnv(),
  });
  return { store, persistor: persistStore(store) };
}
