import { Logger } from '../../../base/log/Logger';
import { type LaunchRequest, launch } from '../../../device/launch';

const logger = new Logger('ExtrasHandler');

/** Listens to what other apps send while this one runs. A second call adds no second listener. */
export class ExtrasHandler {
  private stop?: () => void;

  startListeningForEvent(callback: (request: LaunchRequest) => void): void {
    if (this.stop) return;
    this.stop = launch.onIntentExtras(callback);
    logger.info('Listener initialized');
  }

  stopListeningForEvent(): void {
    if (!this.stop) return;
    this.stop();
    this.stop = undefined;
    logger.info('Listener removed');
  }
}
