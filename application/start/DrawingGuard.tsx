import { Component, type ReactNode } from 'react';
import { Logger } from '../../base/log/Logger';
import { t } from '../../base/texts';
import { Blocked } from './Blocked';

const logger = new Logger('DrawingGuard');

/** Shows a message when its content cannot be drawn. Without it, the user would see an empty page. */
export class DrawingGuard extends Component<{ readonly children: ReactNode }> {
  override readonly state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown) {
    logger.error(error);
  }

  override render() {
    return this.state.hasFailed ? <Blocked reason={t('Commons.DrawingError')} /> : this.props.children;
  }
}
