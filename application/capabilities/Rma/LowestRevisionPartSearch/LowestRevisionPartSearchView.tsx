import type { ScreenProps } from '../../../../base/navigation';
import { PartSearchScreen } from '../PartSearch/PartSearchScreen';
import { lowestRevisionSearch } from './actions';

const LowestRevisionPartSearchView = (props: ScreenProps) => (
  <PartSearchScreen {...props} actions={lowestRevisionSearch} />
);

export default LowestRevisionPartSearchView;
