import { Component, type ComponentType } from 'react';
import { Logger } from '../../../base/log/Logger';

const logger = new Logger('CustomViewHoC');

/** The log leaves the phone, and properties may hold what is nobody else's business: their names have to do. */
const namesOf = (props: object) => Object.keys(props).join(', ');

/** The same screen, with a line in the log at each stage of its life. */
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
      // What the user then sees is up to those above.
      throw error;
    }

    override render() {
      return <Screen {...this.props} />;
    }
  };
}
