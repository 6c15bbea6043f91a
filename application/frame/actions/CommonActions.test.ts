import { Route } from '../../../base/capabilities/model';
import { injectRoute } from '../../../base/capabilities/routeRegistry';
import { fakeNavigation } from '../../../test/session';
import { menuSubsectionParamsForReset, navigateAfterLogin, shortenedText } from './CommonActions';

test.each([
  ['RmaSearch', [1, [{ routeName: 'Main' }, { routeName: 'RmaSearch', params: { from: 'link' } }]]],
  ['NoSuchScreen', [0, [{ routeName: 'Main', params: { from: 'link' } }]]],
  [undefined, [0, [{ routeName: 'Main', params: { from: 'link' } }]]],
])('after the sign-in a wish for %s leads there, or home', (routeName, expected) => {
  injectRoute(new Route('RmaSearch', () => null));
  const navigation = fakeNavigation('Login');
  navigateAfterLogin(navigation, routeName, { from: 'link' });
  expect(navigation.reset).toHaveBeenCalledExactlyOnceWith(...expected);
});

test.each([
  [20, 'abcdefgh ... xyz0123'],
  [30, 'abcdefghijklmnopqrstuvwxyz0123'],
  [5, 'a ... '],
  [1, 'a ... '],
  [0, 'abcdefghijklmnopqrstuvwxyz0123'],
])('a text of 30 characters in %i', (max, expected) => {
  expect(shortenedText('abcdefghijklmnopqrstuvwxyz0123', max)).toBe(expected);
});

test('the last open menu section is remembered', () => {
  expect(menuSubsectionParamsForReset()).toBeUndefined();
  menuSubsectionParamsForReset({ sectionName: 'RMA' });
  expect(menuSubsectionParamsForReset()).toEqual({ sectionName: 'RMA' });
});
