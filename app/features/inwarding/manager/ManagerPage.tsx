import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BusyOverlay } from '@/components/reusable/BusyOverlay';
import { FailedToLoadListView } from '@/components/reusable/FailedToLoadListView';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { Loader } from '@/components/reusable/Loader';
import { Colors } from '@/components/theme/colors';
import { INWARDING_TEXTS } from '../texts';

interface ManagerPageProps {
  title: string;
  subTitle?: string;
  onBackPress: () => void;
  shouldShowPageLoader: boolean;
  errorMsg: string;
  onTryAgain: () => void;
  /** Covers the content while something is being changed. */
  isBusy: boolean;
  children: ReactNode;
}

/** A screen of the manager's review: its content, or why there is none. */
export function ManagerPage(props: ManagerPageProps) {
  const { shouldShowPageLoader, errorMsg } = props;
  const isReady = !shouldShowPageLoader && !errorMsg;
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        onAction1={props.onBackPress}
        subTitle={props.subTitle}
        title={props.title}
      />
      {shouldShowPageLoader && <Loader containerStyle={styles.fill} />}
      {!shouldShowPageLoader && Boolean(errorMsg) && (
        <View style={styles.failure}>
          <FailedToLoadListView
            buttonTitle={INWARDING_TEXTS.TRY_AGAIN}
            onPress={props.onTryAgain}
            title={errorMsg}
          />
        </View>
      )}
      {isReady && (
        <View style={styles.fill}>
          {props.children}
          {props.isBusy && <BusyOverlay />}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  fill: { flex: 1 },
  failure: { flex: 1, justifyContent: 'center' },
});
