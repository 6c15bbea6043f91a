import { fireEvent, screen, waitFor } from '@testing-library/react';
import { capabilityOf } from '../../../base/capabilities/model';
import { keyValue } from '../../../device/keyValue';
import { secureStore } from '../../../device/secureStore';
import { install, openScreen } from '../../../test/screen';
import { createStore } from '../../../test/session';
import { DataAccess } from '../../data/access';
import { CodePushService } from '../../data/modules';
import { DevToolsViewFeature } from '.';

test('clearing the storage asks first, keeps the secrets, and restarts the app', async () => {
  const restart = vi.spyOn(CodePushService, 'restartApp').mockResolvedValue();
  createStore(install(capabilityOf({ screens: { DevToolsView: DevToolsViewFeature } })));
  await secureStore.set('token', 'kept');
  await DataAccess.async.setGlobalItem('WizardDoNotShowAgain', true);
  openScreen('DevToolsView');

  fireEvent.click(await screen.findByText('Reset Wizard'));
  await waitFor(async () => expect(await keyValue.get('WizardDoNotShowAgain')).toBe('false'));
  fireEvent.click(screen.getByText('Clear key-value storage'));
  expect(await keyValue.get('WizardDoNotShowAgain')).toBe('false');
  fireEvent.click(await screen.findByText('Yes'));
  await waitFor(() => expect(restart).toHaveBeenCalled());
  expect(await keyValue.get('WizardDoNotShowAgain')).toBeNull();
  expect(await secureStore.get('token')).toBe('kept');
});
