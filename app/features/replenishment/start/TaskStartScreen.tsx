import { StatusBar } from 'react-native';
import { TaskSplashScreen } from '@/components/reusable/TaskSplashScreen';
import { Colors } from '@/components/theme/colors';
import { getCdnImageURL, ResourceURL } from '@/core/texts/resources';
import { HEADER_BAR_STYLE } from '../constants';
import { REPLENISHMENT_FLOW_TEXTS } from '../texts';
import { useTaskStartScreenController } from './useTaskStartScreenController';

const { FNV_ITEMS, EMPTY_BASKET } = ResourceURL.REPLENISHMENT_FLOW_ASSETS;

/** Opens a replenishment task: the picker takes a basket. */
export function TaskStartScreen() {
  const { taskId, navigateToNextScreen } = useTaskStartScreenController();
  return (
    <TaskSplashScreen.Root>
      <StatusBar backgroundColor={Colors.DarkBlue} barStyle={HEADER_BAR_STYLE.LIGHT_CONTENT} />
      <TaskSplashScreen.Header
        placeHolderImageUrl={getCdnImageURL(FNV_ITEMS)}
        subTitle={taskId}
        title={REPLENISHMENT_FLOW_TEXTS.REPLENISHMENT_TASK.toUpperCase()}
      />
      <TaskSplashScreen.Content
        placeHolderImageUrl={getCdnImageURL(EMPTY_BASKET)}
        title={REPLENISHMENT_FLOW_TEXTS.PICK_AN_EMPTY_BASKET}
      />
      <TaskSplashScreen.Footer
        cta={{ title: REPLENISHMENT_FLOW_TEXTS.START_TASK, onPress: navigateToNextScreen }}
      />
    </TaskSplashScreen.Root>
  );
}
