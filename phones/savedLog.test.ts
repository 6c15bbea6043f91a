import { expect } from 'vitest';
import { onAndroid } from './flow';

onAndroid('somebody who cannot sign in saves the log among their own files, and reads it', async ({ phone }) => {
  await phone.start();
  await phone.press('Having trouble signing in?');
  await phone.press('Logs');
  await expect.poll(() => phone.device.opened).toEqual([expect.stringMatching(/^content:.*\.txt$/)]);
  const [[name, text] = []] = phone.device.documents;
  expect(name).toMatch(/^kelt-connect-logs-.*\.txt$/);
  expect(text).toMatch(/\[InstallationInfo\] systemName: Android\r\n/i);
});
