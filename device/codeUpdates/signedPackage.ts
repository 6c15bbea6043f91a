import { CodeUpdateFailure, type PackageManifest } from './contract';
import { settings } from './settings';

/** What the service has sent, unchanged, so that it can be checked again before each use. */
export interface SignedManifest {
  readonly text: string;
  /** Base64. */
  readonly signature: string;
}

const RSA = { name: 'RSASSA-PKCS1-v1_5', hash: 'SHA-256' };

const fromBase64 = (text: string) => Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0));

const toBase64Url = (bytes: ArrayBuffer) =>
  btoa(String.fromCharCode(...new Uint8Array(bytes)))
    .replaceAll('+', '-')
    .replaceAll('/', '_')
    .replaceAll('=', '');

async function isSigned({ text, signature }: SignedManifest): Promise<boolean> {
  try {
    const key = await crypto.subtle.importKey('spki', fromBase64(settings.publicKey), RSA, false, ['verify']);
    return await crypto.subtle.verify(RSA, key, fromBase64(signature), new TextEncoder().encode(text));
  } catch {
    // A key or signature that cannot even be read proves nothing.
    return false;
  }
}

/** Checks the signature of a manifest before it reads anything from it. */
export async function readManifest(signed: SignedManifest, deploymentKey: string): Promise<PackageManifest> {
  if (!(await isSigned(signed))) {
    throw new CodeUpdateFailure('badPackage', 'The signature of the code package is wrong');
  }
  const manifest: PackageManifest = JSON.parse(signed.text);
  // The signature is right, but the package is for another deployment.
  if ((manifest.extra?.deploymentKey ?? deploymentKey) !== deploymentKey) {
    throw new CodeUpdateFailure('badPackage', 'The code package belongs to another deployment');
  }
  return manifest;
}

export async function checkContent({ launchAsset }: PackageManifest, content: ArrayBuffer): Promise<void> {
  if (toBase64Url(await crypto.subtle.digest('SHA-256', content)) !== launchAsset.hash) {
    throw new CodeUpdateFailure('badPackage', 'The content of the code package does not match its digest');
  }
}
