import { StyleSheet } from 'react-native';
import { Loader } from '@/components/reusable/Loader';
import { Colors } from '@/components/theme/colors';
import { useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { ConnectionError } from './ConnectionError';
import { PageCleanup } from './PageCleanup';
import { useWebViewPickerLoaderController } from './useWebViewPickerLoaderController';
import { WebViewContainer } from './WebViewContainer';

const renderLoading = () => <Loader containerStyle={styles.loading} loaderColor="#009b88" />;

function PickerPage({ url }: { url: string }) {
  const { dispatch, identity, preparation, errorMsg, setErrorMsg, onCleaned, retry } =
    useWebViewPickerLoaderController();
  if (!preparation) return renderLoading();
  if (errorMsg) return <ConnectionError message={errorMsg} onRetry={retry} />;
  if (preparation.cleanup) {
    return (
      <PageCleanup
        onCleaned={onCleaned}
        renderLoading={renderLoading}
        script={preparation.cleanup}
        setErrorMsg={setErrorMsg}
      />
    );
  }
  return (
    <WebViewContainer
      {...identity}
      dispatch={dispatch}
      manufacturer={preparation.manufacturer}
      renderLoading={renderLoading}
      setErrorMsg={setErrorMsg}
      url={url}
    />
  );
}

/** Flows that the store has not yet moved to the app's own screens, as pages of the web picker. */
export function WebViewPickerLoaderScreen() {
  const { params } = useRouteWrapper<typeof ScreenNames.WEBVIEW_PICKER_LOADER_SCREEN>();
  // An order that is opened while another page is shown starts anew.
  return <PickerPage key={params.url} url={params.url} />;
}

// As light as the pages, so that nothing flashes when one appears.
const styles = StyleSheet.create({
  loading: { ...StyleSheet.absoluteFill, backgroundColor: Colors.WHITE },
});
