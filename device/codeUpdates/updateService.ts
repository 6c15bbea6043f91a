import { httpFetch } from '../http';
import { deviceInformation } from '../info';
import { CodeUpdateFailure, type PackageManifest } from './contract';
import { settings } from './settings';
import type { SignedManifest } from './signedPackage';

const address = () => new URL(settings.address, location.origin).href;

async function ask(url: string, headers?: Record<string, string>): Promise<Response> {
  let answer: Response;
  try {
    answer = await httpFetch(url, { headers, credentials: 'omit', cache: 'no-store' });
  } catch (error) {
    throw new CodeUpdateFailure('unreachable', `The update service does not answer: ${(error as Error).message}`);
  }
  if (!answer.ok) throw new CodeUpdateFailure('unreachable', `The update service answered ${answer.status}`);
  return answer;
}

/** The newest package of a deployment, not yet checked. Nothing if it has none. */
export async function fetchManifest(deploymentKey: string): Promise<SignedManifest | undefined> {
  const answer = await ask(address(), {
    'expo-protocol-version': '1',
    'expo-platform': 'android',
    'expo-runtime-version': deviceInformation.appVersion,
    'expo-channel-name': deploymentKey,
    'expo-expect-signature': 'sig, keyid="main", alg="rsa-v1_5-sha256"',
  });
  if (answer.status === 204) return undefined;
  // A server that answers every address with a page, such as the app's own, is no update service.
  if (!answer.headers.get('expo-protocol-version')) {
    throw new CodeUpdateFailure('unreachable', 'There is no update service at this address');
  }
  const signature = /\bsig="([^"]*)"/.exec(answer.headers.get('expo-signature') ?? '')?.[1] ?? '';
  return { text: await answer.text(), signature };
}

export async function fetchContent({ launchAsset }: PackageManifest): Promise<ArrayBuffer> {
  const answer = await ask(new URL(launchAsset.url, address()).href);
  try {
    return await answer.arrayBuffer();
  } catch (error) {
    throw new CodeUpdateFailure('unreachable', `The code package broke off: ${(error as Error).message}`);
  }
}
