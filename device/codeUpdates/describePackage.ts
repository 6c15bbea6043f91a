import type { CodePackage, PackageManifest } from './contract';

/** `askedFor` is the deployment that the package came from. */
export function describePackage(
  { id, createdAt, runtimeVersion, extra = {} }: PackageManifest,
  askedFor: string,
  binaryDownloadTime?: number,
): CodePackage {
  const { deploymentKey = askedFor, label = '', description = '' } = extra;
  return {
    id,
    deploymentKey,
    label,
    appVersion: runtimeVersion,
    description,
    binaryModifiedTime: Date.parse(createdAt),
    binaryDownloadTime,
  };
}
