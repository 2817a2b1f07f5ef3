import { type ReactNode, useState } from 'react';
import { initialWindowMetrics, SafeAreaListener } from 'react-native-safe-area-context';
import { NO_BARS, SystemBarsContext } from './systemBarsContext';

/** Measures the system's bars for all windows. It must fill the display. */
export function SystemBars({ children }: { children: ReactNode }) {
  const [bars, setBars] = useState(initialWindowMetrics?.insets ?? NO_BARS);
  return (
    <SafeAreaListener onChange={({ insets }) => setBars(insets)}>
      <SystemBarsContext value={bars}>{children}</SystemBarsContext>
    </SafeAreaListener>
  );
}
