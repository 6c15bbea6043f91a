import { placeholderFeature } from '../../frame/placeholder';

export const DevToolsViewFeature = placeholderFeature('DEV_TOOLS_VIEW', 'Developer tools');
