import { NavigationContainer, NavigationIndependentTree } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { StoryRender } from './types';

const Stack = createStackNavigator<{ MyStoryBrowserScreen: undefined }>();

const OPTIONS = { animation: 'none', cardStyle: { flex: 1 }, header: () => null } as const;

/** Gives a story a screen of its own, for components that read the current route or the focus. */
export const NavigationDecorator = (story: StoryRender) => (
  <NavigationIndependentTree>
    <NavigationContainer>
      <Stack.Navigator screenOptions={OPTIONS}>
        <Stack.Screen name="MyStoryBrowserScreen">{() => story()}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>
  </NavigationIndependentTree>
);
