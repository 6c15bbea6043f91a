import { Logger } from '../../../base/log/Logger';
import type { Navigation, RouteEntry } from '../../../base/navigation';

const logger = new Logger('CommonActions');

export function navigationReset(index: number, navigation: Navigation, ...routes: readonly RouteEntry[]): void {
  try {
    navigation.reset(index, routes);
  } catch (error) {
    logger.error(error);
  }
}
