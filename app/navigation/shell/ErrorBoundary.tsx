import { Component, type ErrorInfo, type ReactNode } from 'react';
import { recordErrorNC, recordNREvent } from '@/core/logging/monitorEvents';
import { errorMonitor } from '@/platform/errorMonitor';
import { hideSplashScreen } from '@/platform/splashScreen';
import { restartApp } from './codePushWrap';
import { firebaseRecordError } from './crashReports';
import { ErrorScreen } from './ErrorScreen';

interface Props {
  children: ReactNode;
}

/** Replaces the whole interface by the crash screen when any part of it fails to draw. */
export class ErrorBoundary extends Component<Props, { hasError: boolean }> {
  state = { hasError: false };

  static getDerivedStateFromError() {
    return { hasError: true };
  }

  componentDidCatch(error: unknown, info: ErrorInfo) {
    // After a crash at the app's start the splash screen would otherwise hide the crash screen.
    hideSplashScreen();
    recordNREvent({ eventName: 'ERROR_BOUNDARY_METRIC' });
    errorMonitor.captureException(error, { ...info });
    if (!error) return;
    recordErrorNC(error);
    firebaseRecordError(error);
  }

  reset = () => {
    this.setState({ hasError: false });
    restartApp();
  };

  render() {
    return this.state.hasError ? <ErrorScreen onRestart={this.reset} /> : this.props.children;
  }
}
