import { createDrawerNavigator } from '@react-navigation/drawer';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { configureStore } from '@reduxjs/toolkit';
import { registerRootComponent } from 'expo';
import { Text } from 'react-native';
import { Provider } from 'react-redux';

// One line of text in a stack in a drawer. Every app on these libraries needs at least this time.
const store = configureStore({ reducer: (state: object = {}) => state });
const Stack = createStackNavigator();
const Drawer = createDrawerNavigator();

const Empty = () => <Text testID="usable">Empty</Text>;
const Screens = () => (
  <Stack.Navigator>
    <Stack.Screen name="Empty" component={Empty} />
  </Stack.Navigator>
);

registerRootComponent(() => (
  <Provider store={store}>
    <NavigationContainer>
      <Drawer.Navigator>
        <Drawer.Screen name="Home" component={Screens} />
      </Drawer.Navigator>
    </NavigationContainer>
  </Provider>
));
