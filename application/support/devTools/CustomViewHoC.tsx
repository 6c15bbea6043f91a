import { Component, type ComponentType } from 'react';
import { Logger } from '../../../base/log/Logger';

const logger = new Logger('CustomViewHoC');

/** Logs only the names of properties: their values may be private, and the log is sent to support. */
const namesOf = (props: object) => Object.keys(props).join(', ');

/** The same screen, but it writes a line into the log when it appears, changes and goes. */
export function CustomViewHoC<Props extends object>(Screen: ComponentType<Props>): ComponentType<Props> {
  return class extends Component<Props> {
    constructor(props: Props) {
      super(props);
      logger.debug('Before the first showing');
    }

    override componentDidMount() {
      logger.debug('Shown');
    }

    override shouldComponentUpdate(next: Props) {
      if (next !== this.props) {
        logger.debug('New properties');
        logger.debug(`Current: ${namesOf(this.props)}`);
        logger.debug(`New: ${namesOf(next)}`);
      }
      logger.debug('Before an update');
      return true;
    }

    override componentDidUpdate() {
      logger.debug('Updated');
    }

    override componentWillUnmount() {
      logger.debug('Removed');
    }

    override componentDidCatch(error: unknown) {
      logger.debug('Failed below');
      // The components above decide what the user sees now.
      throw error;
    }

    override render() {
      return <Screen {...this.props} />;
    }
  };
}
