import { type CSSProperties, type ReactNode, useSyncExternalStore } from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, Text } from 'react-native';
import { device } from './handheld.web';
import { NO_BARS, SystemBarsContext } from './systemBarsContext';

const BARS = { ...NO_BARS, top: 24, bottom: 48 };

/** As on Android the bars are see-through, lie over every window and take the taps. */
const BAR: CSSProperties = {
  alignItems: 'center',
  display: 'flex',
  insetInline: 0,
  position: 'fixed',
  zIndex: 100001,
};

const subscribe = (listener: () => void) => window.handheld.onChange(listener);

/** Draws a status bar and a navigation bar while `handheld.systemBars` is on. */
export function SystemBars({ children }: { children: ReactNode }) {
  const areShown = useSyncExternalStore(subscribe, () => device.hasSystemBars);
  return (
    <SystemBarsContext value={areShown ? BARS : NO_BARS}>
      {children}
      {areShown &&
        createPortal(
          <div aria-hidden>
            <div data-testid="status-bar" style={{ ...BAR, height: BARS.top, paddingInline: 20, top: 0 }}>
              <Text style={styles.label}>Status bar</Text>
            </div>
            <div
              data-testid="navigation-bar"
              style={{
                ...BAR,
                background: '#0006',
                bottom: 0,
                height: BARS.bottom,
                justifyContent: 'center',
              }}
            >
              <Text style={styles.label}>Navigation bar</Text>
            </div>
          </div>,
          document.body,
        )}
    </SystemBarsContext>
  );
}

const styles = StyleSheet.create({ label: { color: '#9aa1b5', fontSize: 12 } });
