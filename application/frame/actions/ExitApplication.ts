import { appProcess } from '../../../device/app';

export async function exitApplication(_confirm: boolean): Promise<void> {
  appProcess.exit();
}
