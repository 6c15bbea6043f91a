import type { CodePackage, PackageManifest } from './contract';

export function describePackage(manifest: PackageManifest, binaryDownloadTime?: number): CodePackage {
  const { id, createdAt, runtimeVersion, extra } = manifest;
  return {
    id,
    deploymentKey: extra.deploymentKey,
    label: extra.label,
    appVersion: runtimeVersion,
    description: extra.description,
    binaryModifiedTime: Date.parse(createdAt),
    binaryDownloadTime,
  };
}
