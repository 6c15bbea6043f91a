import { placeholderFeature } from '../../frame/placeholder';

export const ReportProblemFeature = placeholderFeature('ReportProblem', 'ReportProblemScreen.Title');
