import { createElement, useCallback, useMemo, useState } from 'react';
import { ScrollView, Text, TouchableOpacity, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { getArgsEnhancers, getDecorators, type Story } from '../registry';
import type { ActionCall, Args, StoryRender } from '../types';
import { ActionsPanel } from './ActionsPanel';
import { ControlsPanel } from './ControlsPanel';
import { styles } from './StoryBrowser.styles';

const NO_ARGS: Args = {};

interface StoryPageProps {
  title: string;
  story: Story;
  onClose: () => void;
}

type Panel = 'Controls' | 'Actions';

/** One story between its name and the panels that edit its arguments and show its actions. */
export function StoryPage({ title, story, onClose }: StoryPageProps) {
  const [args, setArgs] = useState(story.args ?? NO_ARGS);
  const [calls, setCalls] = useState<readonly ActionCall[]>([]);
  const [panel, setPanel] = useState<Panel>();
  const report = useCallback((call: ActionCall) => setCalls((before) => [call, ...before]), []);
  const drawnArgs = useMemo(
    () => getArgsEnhancers().reduce((enhanced, enhance) => enhance(enhanced, report), args),
    [args, report],
  );

  const draw: StoryRender = () =>
    story.render ? createElement(story.render) : createElement(story.component ?? View, drawnArgs);
  const decorated = getDecorators().reduce<StoryRender>((inner, decorate) => () => decorate(inner), draw);

  const tabs: [Panel, string][] = [
    ['Controls', `Controls (${Object.keys(args).length})`],
    ['Actions', `Actions (${calls.length})`],
  ];
  return (
    <>
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        hideShadow
        nosOfLines={1}
        onAction1={onClose}
        subTitle={story.name}
        title={title}
      />
      <View style={styles.story} testID="story">
        {decorated()}
      </View>
      {story.args && (
        <View style={styles.tabs}>
          {tabs.map(([name, caption]) => (
            <TouchableOpacity
              accessibilityRole="tab"
              aria-selected={panel === name}
              key={name}
              onPress={() => setPanel(panel === name ? undefined : name)}
              style={styles.tab}
            >
              <Text style={[styles.tabText, panel === name && styles.openTabText]}>{caption}</Text>
            </TouchableOpacity>
          ))}
        </View>
      )}
      {panel && (
        <ScrollView
          contentContainerStyle={styles.panelContent}
          keyboardShouldPersistTaps="handled"
          style={styles.panel}
        >
          {panel === 'Controls' ? (
            <ControlsPanel args={args} onChange={setArgs} onReset={() => setArgs(story.args ?? NO_ARGS)} />
          ) : (
            <ActionsPanel calls={calls} onClear={() => setCalls([])} />
          )}
        </ScrollView>
      )}
    </>
  );
}
