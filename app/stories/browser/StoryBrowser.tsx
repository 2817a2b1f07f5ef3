import { useMemo, useState } from 'react';
import { ScrollView, StatusBar, Text, TouchableOpacity, View } from 'react-native';
import { BottomSnackBarHost } from '@/components/theme/BottomSnackBar';
import { Colors } from '@/components/theme/colors';
import { useFontsReady } from '@/components/theme/fonts';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { SystemBars } from '@/platform/SystemBars';
import { WindowContent } from '@/platform/WindowContent';
import { listStories, type Story } from '../registry';
import { styles } from './StoryBrowser.styles';
import { StoryPage } from './StoryPage';

/** Lists every story and shows one at a time. */
export function StoryBrowser() {
  const areFontsReady = useFontsReady();
  const groups = useMemo(listStories, []);
  const [open, setOpen] = useState<{ title: string; story: Story }>();

  // Active before any story is shown, so that a story's own handlers are asked first.
  useHardwareBackHandler(() => {
    if (!open) return false;
    setOpen(undefined);
    return true;
  });

  if (!areFontsReady) return null;
  return (
    <SystemBars>
      <StatusBar backgroundColor={Colors.DarkBlue} barStyle="light-content" />
      <View style={styles.page}>
        <WindowContent>
          {open ? (
            <StoryPage key={open.story.id} onClose={() => setOpen(undefined)} {...open} />
          ) : (
            <ScrollView contentContainerStyle={styles.list}>
              {groups.map(({ title, stories }) => (
                <View key={title} style={styles.group}>
                  <Text accessibilityRole="header" style={styles.groupTitle}>
                    {title}
                  </Text>
                  {stories.map((story) => (
                    <TouchableOpacity
                      accessibilityLabel={`${title}: ${story.name}`}
                      accessibilityRole="button"
                      key={story.id}
                      onPress={() => setOpen({ title, story })}
                      style={styles.row}
                      testID={story.id}
                    >
                      <Text style={styles.rowText}>{story.name}</Text>
                    </TouchableOpacity>
                  ))}
                </View>
              ))}
            </ScrollView>
          )}
          <BottomSnackBarHost />
        </WindowContent>
      </View>
    </SystemBars>
  );
}
