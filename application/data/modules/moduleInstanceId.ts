/** The server's name for one module on one device. */
export const formatModuleInstanceId = (moduleId: string, deviceId: string): string => `${deviceId}_${moduleId}`;

const partOf = (id: string | undefined, index: 0 | 1): string | undefined => {
  const parts = (id ?? '').split('_');
  return parts.length < 2 ? undefined : parts[index];
};

export const extractDeviceIdFromModuleInstanceId = (id?: string) => partOf(id, 0);
export const extractModuleIdFromModuleInstanceId = (id?: string) => partOf(id, 1);
