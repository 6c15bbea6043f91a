import { screen } from '@testing-library/react';
import { signedInPhone } from '../../../../test/phone';
import { install, openScreen } from '../../../../test/screen';
import { SiteAnalyticsCapability } from '..';

const sandbox = await vi.hoisted(async () => (await import('../../../../test/phone')).startOwnSandbox());
afterAll(() => sandbox.stop());

test('a cell of number 0 has a number, and both directions of a TDD cell share one carrier', async () => {
  await signedInPhone(sandbox, 'ENGINEER', install(SiteAnalyticsCapability));
  openScreen('cellPLMNStatusDetailsLTE', { item: { cellType: 'EUtranCellTDD', cid: 0, tac: null, arfcndl: 1200 } });
  const lineOf = async (label: string) => (await screen.findByText(label)).parentElement?.textContent;
  expect(await lineOf('Cell ID')).toBe('Cell ID0');
  expect(await lineOf('TAC')).toBe('TAC-');
  expect(await lineOf('ARFCN')).toBe('ARFCN1200');
});
