import { placeholderFeature } from '../../frame/placeholder';

export const VectorIconsViewerFeature = placeholderFeature('vercorIconsViewer', 'Icons');
