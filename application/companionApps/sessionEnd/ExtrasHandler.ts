import { Logger } from '../../../base/log/Logger';
import { type LaunchRequest, launch } from '../../../device/launch';

const logger = new Logger('ExtrasHandler');

/** Hears what other apps send to this one while it runs, once. */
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
