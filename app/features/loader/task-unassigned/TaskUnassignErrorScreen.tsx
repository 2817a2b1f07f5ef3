import { StyleSheet, View } from 'react-native';
import { HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { Colors } from '@/components/theme/colors';
import { TEXTS } from '@/core/texts/texts';
import { AutoCloseImpression } from '@/task-service/components/AutoCloseImpression';
import { getTaskItems } from '@/task-service/tasks/taskRecords';
import { LoaderTaskNames } from '@/task-service/tasks/taskVocabulary';
import { useTaskUnassignController } from './useTaskUnassignController';

const NOTICES: { readonly [taskName: string]: string | undefined } = {
  [LoaderTaskNames.PUTAWAY]: 'YOU_ARE_UNASSIGNED_PUTAWAY',
  [LoaderTaskNames.GRN]: 'YOU_ARE_UNASSIGNED_GRN',
};

/** Tells workers that the task they were at is somebody else's now. */
export function TaskUnassignErrorScreen() {
  const { title, task, isReady, isLeaving, goHome } = useTaskUnassignController();
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2 title={title} />
      <View style={styles.body}>
        {task && (
          <AutoCloseImpression
            button={{
              showButton: true,
              text: TEXTS.GO_TO_HOME,
              onPress: goHome,
              disable: !isReady || isLeaving,
              loading: isLeaving,
            }}
            hideExpiry
            hideIcon
            hideMRP
            itemPlaced={getTaskItems(task)[0]}
            noOpacityBG
            placedText={NOTICES[title] ?? 'YOU_ARE_UNASSIGNED_QC'}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  body: { flex: 1 },
});
