import 'react-native-gesture-handler';
import 'expo';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { configureStore } from '@reduxjs/toolkit';
import { AppRegistry, Text } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Provider } from 'react-redux';

const Stack = createStackNavigator();
const store = configureStore({ reducer: (state: Record<string, never> = {}) => state });

const EmptyScreen = () => <Text>Nothing here</Text>;

/** An empty app with the libraries of the real one, which can't start faster than this. */
const Root = () => (
  <GestureHandlerRootView>
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Empty" component={EmptyScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  </GestureHandlerRootView>
);

AppRegistry.registerComponent('EmptyApp', () => Root);
AppRegistry.runApplication('EmptyApp', { rootTag: document.getElementById('root') });
