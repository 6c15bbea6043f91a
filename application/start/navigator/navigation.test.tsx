import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { Route } from '../../../base/capabilities/model';
import { injectRoute } from '../../../base/capabilities/routeRegistry';
import { paramsOf, type RouteState, type ScreenProps } from '../../../base/navigation';
import { createStore } from '../../../test/session';
import { deepestRoute, rootNavigation } from '../../frame/navigation/rootNavigation';
import { coreSharedReducers } from '../WayIn';
import { AppNavigator } from './AppNavigator';

declare module '../../../base/navigation' {
  interface Routes {
    List: { readonly id?: number };
    Details: { readonly id?: number; readonly tab?: string };
  }
}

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
  const open = () =>
    render(
      <Provider store={createStore(coreSharedReducers) as never}>
        <AppNavigator onNavigationStateChange={(state) => recorded.push(deepestRoute(state))} />
      </Provider>,
    );
  // A phone may open the app's window anew before it closes the old one.
  const old = open();
  open();
  old.unmount();
});

test('screens, and code outside them, open and close screens in one stack', async () => {
  // The first screen stands alone until it leads on. Moves that come before the stack is there are made later.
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

  // An open screen is shown again, and new parameters are added to its own.
  act(() => rootNavigation.navigate('Details', { tab: 'lines' }));
  expect(screen.getAllByTestId('Details')).toHaveLength(1);
  expect(rootNavigation.state.params).toEqual({ id: 1, tab: 'lines' });

  // A second one above it has parameters of its own, and leads back to the first.
  act(() => rootNavigation.push('Details', { id: 2 }));
  expect(rootNavigation.state.params).toEqual({ id: 2 });
  act(() => rootNavigation.goBack());
  expect(rootNavigation.state.params).toEqual({ id: 1, tab: 'lines' });

  // A screen that closes also closes those above it. Closing it again closes nothing.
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
  act(() => rootNavigation.setParams<'Details'>({ id: 2 }));
  expect(paramsOf<'Details'>(rootNavigation).id).toBe(2);
  act(() => rootNavigation.navigate('List'));
  expect(rootNavigation.state).toMatchObject({ routeName: 'List', key });

  // A screen that is registered later can be opened, too. It makes no open screen draw anew.
  const open = screen.getByTestId('List');
  act(() => injectRoute(new Route('Later', Shown)));
  act(() => rootNavigation.navigate('Later'));
  expect(rootNavigation.state.routeName).toBe('Later');
  expect(screen.getByTestId('List')).toBe(open);

  // The back key closes an open drawer. Otherwise it does its own work.
  act(() => rootNavigation.openDrawer());
  const wasOpen: boolean[] = [];
  for (let press = 0; press < 2; press += 1) act(() => void wasOpen.push(rootNavigation.closeDrawer()));
  expect(wasOpen).toEqual([true, false]);
});
