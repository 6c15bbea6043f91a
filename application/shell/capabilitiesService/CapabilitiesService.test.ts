import { signedInPhone } from '../../../test/phone';
import { commonDataStateActions } from '../../frame/session';
import { CapabilitiesService as service } from '.';

const sandbox = await vi.hoisted(async () => (await import('../../../test/phone')).startOwnSandbox());
afterAll(() => sandbox.stop());

test("without a network a user keeps their last rights, and never gets another user's", async () => {
  const store = await signedInPhone(sandbox);
  const online = await service.fetchCapabilities();
  expect(online).toMatchObject({ ok: true, payload: { capabilities: expect.any(Array) } });
  expect(online.payload).not.toEqual({ capabilities: [] });

  await store.dispatch(commonDataStateActions.updateOfflineMode(true));
  expect(await service.fetchCapabilities()).toEqual(online);
  await store.dispatch(commonDataStateActions.setLoggedUser({ signum: 'CUSTOMER' }));
  expect(await service.fetchCapabilities()).toMatchObject({ ok: true, payload: { capabilities: [] } });
});

test('a capability is found by the first visible menu entry that names it', () => {
  const menu = [
    { title: 'My RMA secrets', idmGroups: ['others'] },
    {},
    { sectionTitle: 'Rma requests', title: 'x' },
    { title: 'RMA' },
  ];
  expect(service.getCapabilityByKeyword('rma', menu, ['own'])).toMatchObject({ ok: true, payload: 'Rma requests' });
  expect(service.getCapabilityByKeyword('insights', menu, ['own'])).toMatchObject({
    ok: false,
    payload: [],
    error: { message: "Unable to find capability by keyword 'insights'" },
  });
});
