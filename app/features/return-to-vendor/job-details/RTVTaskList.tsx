import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PinchToZoom } from '@/components/reusable/PinchToZoom';
import { SYMBOL_TEXTS, TEXTS } from '@/core/texts/texts';
import { CustomHeaderText } from '../components/CustomHeaderText';
import { getSkuImage, getSkuName, getSkuPrice, getVariants, isTaskPartiallyCompleted } from '../rtvRules';
import { RTV_TEST_IDS } from '../testIds';
import type { RTVTask } from '../types';
import { DoneTask, PendingTask } from './RTVTaskCard';
import { TaskMenu } from './TaskMenu';

export interface TaskActions {
  /** Turns the scanner off while a picture fills the screen. */
  zommInModal: { disableScaning: () => void; enableScaning: () => void };
  onTaskUndoHandler: (task: RTVTask) => void;
  itemNotFoundHandler: (task: RTVTask) => void;
  manualQRCodeModalHandler: () => void;
}

/** The tasks of one location. */
export const RTVTaskList = memo(function RTVTaskList({
  tasks,
  zommInModal,
  onTaskUndoHandler,
  itemNotFoundHandler,
  manualQRCodeModalHandler,
}: TaskActions & { tasks: RTVTask[] }) {
  const [menuTask, setMenuTask] = useState<RTVTask>();
  const [zoomedTask, setZoomedTask] = useState<RTVTask>();
  // Tasks that are fetched again are new records: the menu and the picture of an old one close.
  const withMenu = tasks.find((task) => task === menuTask);
  const zoomed = tasks.find((task) => task === zoomedTask);
  const closeMenu = () => setMenuTask(undefined);

  useEffect(() => {
    if (!zoomed) return;
    zommInModal.disableScaning();
    return zommInModal.enableScaning;
  }, [zoomed, zommInModal]);

  const renderPending = (task: RTVTask) => (
    <PendingTask
      key={task.task_id}
      menu={
        <TaskMenu
          isOpen={task === withMenu}
          onEnterBarcode={() => {
            manualQRCodeModalHandler();
            closeMenu();
          }}
          onItemNotFound={() => {
            itemNotFoundHandler(task);
            closeMenu();
          }}
          onToggle={() => setMenuTask(withMenu ? undefined : task)}
        />
      }
      onZoom={() => setZoomedTask(task)}
      task={task}
    />
  );

  return (
    <View style={styles.list} testID={RTV_TEST_IDS.RTV_TASK_LIST.LIST}>
      {tasks.map((task) =>
        isTaskPartiallyCompleted(task) ? (
          <DoneTask key={task.task_id} onUndo={onTaskUndoHandler} task={task} />
        ) : (
          renderPending(task)
        ),
      )}
      {zoomed && (
        <PinchToZoom
          HeaderSubTitle={
            <CustomHeaderText
              parentProvidedText={{
                firstText: getVariants(zoomed),
                secondText: `${TEXTS.MRP} ${SYMBOL_TEXTS.RUPEE}${getSkuPrice(zoomed)}`,
              }}
            />
          }
          imageUrl={getSkuImage(zoomed)}
          instrumentData={{ context: zoomed.task_id || '-' }}
          onClose={() => setZoomedTask(undefined)}
          title={getSkuName(zoomed)}
          visible
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({ list: { gap: 12, paddingTop: 4 } });
