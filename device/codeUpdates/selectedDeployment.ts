import { keyValue } from '../keyValue';

const SELECTED_ITEM = 'codeUpdates.deployment';

export const selectedDeployment = async (): Promise<string> => (await keyValue.get(SELECTED_ITEM)) ?? '';

export const keepSelectedDeployment = (key: string): Promise<void> =>
  key ? keyValue.set(SELECTED_ITEM, key) : keyValue.remove(SELECTED_ITEM);
