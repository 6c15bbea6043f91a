import type { UnknownAction } from '@reduxjs/toolkit';
import { getNavigation } from '../../../base/holders/NavigationHolder';
import { Logger } from '../../../base/log/Logger';
import type { AppDispatch, AppThunk } from '../../../base/store';
import { t } from '../../../base/texts';
import {
  NotificationType,
  type NotificationTypeName,
  notificationServices,
  type PushNotification,
} from '../notifications';
import type { LoadingCounter } from '../slices/loading';

const { pushClient, vantorNotification } = notificationServices;

type AsyncAction = AppThunk<Promise<unknown>>;
type ActionCreator = () => UnknownAction | AppThunk<unknown>;

/** A text, or a function that makes one from the failure. Without either it is the text for unknown errors. */
export type FailureMessage = string | ((error: unknown) => string | Promise<string>);

function openFeedback({ title, message }: PushNotification): void {
  getNavigation()?.navigate('FeedbackView', { subject: title, content: message, attachLogs: true });
}

const reportable = new Set<string>();

/** Lets the user report a failure by pressing its notice. */
export function registerNotificationsOnPressHandler(eventId: string): void {
  if (reportable.has(eventId)) return;
  pushClient.registerPushListener(eventId, openFeedback);
  reportable.add(eventId);
}

interface FailureNotice {
  readonly eventId: string;
  readonly notificationType: NotificationTypeName;
  readonly titleKey: string;
  readonly level: 'error' | 'warn';
}

const ERROR_NOTICE: FailureNotice = {
  eventId: 'ERROR_NOTIFICATION_HANDLER_ID',
  notificationType: NotificationType.ERROR,
  titleKey: 'Commons.Error',
  level: 'error',
};

const WARNING_NOTICE: FailureNotice = {
  eventId: 'WARNING_NOTIFICATION_HANDLER_ID',
  notificationType: NotificationType.WARNING,
  titleKey: 'Commons.Warning',
  level: 'warn',
};

const failureText = async (message: FailureMessage | undefined, error: unknown) =>
  (typeof message === 'function' ? await message(error) : message) || t('Commons.UnknownError');

/** Wraps an action: each of these methods puts one more layer around it. */
export class ActionWrapper {
  constructor(
    private action: AsyncAction,
    private readonly logger = new Logger('ActionWrapper'),
  ) {}

  toAction(): AsyncAction {
    return this.action;
  }

  /** Counts the action in the slice's `loading` while it runs. */
  withLoadingState({ incrementLoading, decrementLoading }: LoadingCounter, log = false, passOn = true): this {
    return this.withLoadingFunc(incrementLoading, decrementLoading, log, passOn);
  }

  withLoadingFunc(increment: ActionCreator, decrement: ActionCreator, log = false, passOn = true): this {
    return this.wrap(async (run, dispatch) => {
      await dispatch(increment());
      try {
        await run();
      } catch (error) {
        if (log) this.logger.error(error);
        if (passOn) throw error;
      } finally {
        await dispatch(decrement());
      }
    });
  }

  onExceptionWithAction(callback: (error: unknown) => unknown, log = true, passOn = false): this {
    return this.wrap(async (run) => {
      try {
        await run();
      } catch (error) {
        if (log) this.logger.error(error);
        await callback(error);
        if (passOn) throw error;
      }
    });
  }

  onExceptionWithErrorNotification(message?: FailureMessage, log = true, passOn = false, timeToHide = 10_000): this {
    return this.withFailureNotice(ERROR_NOTICE, message, log, passOn, timeToHide);
  }

  onExceptionWithWarningNotification(message?: FailureMessage, log = true, passOn = false, timeToHide = 5000): this {
    return this.withFailureNotice(WARNING_NOTICE, message, log, passOn, timeToHide);
  }

  onSuccessWithNotification(message: string, log = false, passOn = true, timeToHide = 3000): this {
    return this.wrap(async (run) => {
      try {
        await run();
      } catch (error) {
        if (log) this.logger.error(error);
        if (passOn) throw error;
        return;
      }
      vantorNotification.showNotification(
        {
          eventId: 'SUCCESS_NOTIFICATION_HANDLER_ID',
          notificationType: NotificationType.SUCCESS,
          title: t('Commons.Success'),
          message,
        },
        timeToHide,
      );
    });
  }

  private withFailureNotice(
    { eventId, notificationType, titleKey, level }: FailureNotice,
    message: FailureMessage | undefined,
    log: boolean,
    passOn: boolean,
    timeToHide: number,
  ): this {
    return this.wrap(async (run) => {
      vantorNotification.removeNotification({ eventId });
      try {
        await run();
      } catch (error) {
        if (log) this.logger[level](error);
        const text = await failureText(message, error);
        registerNotificationsOnPressHandler(eventId);
        vantorNotification.showNotification(
          { eventId, notificationType, title: t(titleKey), message: text },
          timeToHide,
        );
        if (passOn) throw error;
      }
    });
  }

  private wrap(layer: (run: () => Promise<unknown>, dispatch: AppDispatch) => Promise<void>): this {
    const inner = this.action;
    this.action = (dispatch) => layer(() => dispatch(inner), dispatch);
    return this;
  }
}

export const wrapAction = (action: AsyncAction, logger?: Logger) => new ActionWrapper(action, logger);
