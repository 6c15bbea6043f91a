import type { ScreenProps } from '../../../../base/navigation';
import { partSearch } from './actions';
import { PartSearchScreen } from './PartSearchScreen';

const PartSearchView = (props: ScreenProps) => <PartSearchScreen {...props} actions={partSearch} countsAll />;

export default PartSearchView;
