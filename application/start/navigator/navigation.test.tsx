import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { Route } from '../../../base/capabilities/model';
import { injectRoute } from '../../../base/capabilities/routeRegistry';
import type { RouteState, ScreenProps } from '../../../base/navigation';
import { createStore } from '../../../test/session';
import { deepestRoute, rootNavigation } from '../../frame/navigation/rootNavigation';
import { coreSharedReducers } from '../WayIn';
import { AppNavigator } from './AppNavigator';

const Shown = ({ navigation }: ScreenProps) => {
  const { routeName, params } = navigation.state;
  return (
    <Text testID={routeName} onPress={() => navigation.goBack()}>
      {JSON.stringify(params)}
    </Text>
  );
};

const recorded: (RouteState | undefined)[] = [];

beforeAll(() => {
  for (const name of ['First', 'List', 'Details']) {
    const options = name === 'First' ? () => ({ drawerLockMode: 'locked-closed' as const }) : undefined;
    injectRoute(new Route(name, Shown, options));
  }
  render(
    <Provider store={createStore(coreSharedReducers) as never}>
      <AppNavigator onNavigationStateChange={(state) => recorded.push(deepestRoute(state))} />
    </Provider>,
  );
});

test('screens and code outside them move through one stack', async () => {
  // The first route's screen stands alone until it leads on. What is asked for before the stack is there follows.
  expect(screen.getByText('{}')).toBeInTheDocument();
  act(() => {
    rootNavigation.navigate('List', { id: 0 });
    rootNavigation.push('Details');
  });
  expect(screen.getByTestId('List')).toHaveTextContent('{"id":0}');
  expect(rootNavigation.state.routeName).toBe('Details');

  act(() => rootNavigation.reset(1, [{ routeName: 'List' }, { routeName: 'Details', params: { id: 1 } }]));
  expect(recorded.at(-1)).toMatchObject({ routeName: 'Details', params: { id: 1 } });
  expect(screen.queryByTestId('First')).toBeNull();

  // An open screen is shown again, with what is new merged into its parameters.
  act(() => rootNavigation.navigate('Details', { tab: 'lines' }));
  expect(screen.getAllByTestId('Details')).toHaveLength(1);
  expect(rootNavigation.state.params).toEqual({ id: 1, tab: 'lines' });

  // Another one above it has parameters of its own, and leads back to it.
  act(() => rootNavigation.push('Details', { id: 2 }));
  expect(rootNavigation.state.params).toEqual({ id: 2 });
  act(() => rootNavigation.goBack());
  expect(rootNavigation.state.params).toEqual({ id: 1, tab: 'lines' });

  // A screen that closes takes along what stands above it. Once closed, it closes nothing more.
  act(() => rootNavigation.push('Details', { id: 3 }));
  const { key: lower } = rootNavigation.state;
  act(() => rootNavigation.push('Details', { id: 4 }));
  for (let time = 0; time < 2; time += 1) {
    act(() => rootNavigation.goBack(lower));
    expect(rootNavigation.state.params).toEqual({ id: 1, tab: 'lines' });
  }

  fireEvent.click(screen.getByTestId('Details'));
  expect(rootNavigation.state.routeName).toBe('List');

  const { key } = rootNavigation.state;
  act(() => rootNavigation.navigate('First'));
  act(() => rootNavigation.navigate('Details'));
  act(() => rootNavigation.setParams({ id: 2 }));
  expect(rootNavigation.getParam('id')).toBe(2);
  act(() => rootNavigation.navigate('List'));
  expect(rootNavigation.state).toMatchObject({ routeName: 'List', key });

  // A screen that is registered later can be opened too, and draws no open one anew.
  const open = screen.getByTestId('List');
  act(() => injectRoute(new Route('Later', Shown)));
  act(() => rootNavigation.navigate('Later'));
  expect(rootNavigation.state.routeName).toBe('Later');
  expect(screen.getByTestId('List')).toBe(open);

  // The back key closes an open drawer, and does its own work otherwise.
  act(() => rootNavigation.openDrawer());
  const wasOpen: boolean[] = [];
  for (let press = 0; press < 2; press += 1) act(() => void wasOpen.push(rootNavigation.closeDrawer()));
  expect(wasOpen).toEqual([true, false]);
});
