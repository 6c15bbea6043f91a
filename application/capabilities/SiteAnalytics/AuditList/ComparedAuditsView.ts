import { auditListView } from './auditListView';
import { comparedAuditsSlice } from './slice';

/** Lets the user choose two audits to compare. */
export default auditListView({
  slice: comparedAuditsSlice,
  count: 2,
  button: 'SiteAnalytics.JobsComparation.List.Compare',
  goOn:
    (navigation, { sourceId, eNodeB }, audits) =>
    async () =>
      navigation.navigate('JobsComparationStatuses', { sourceId, eNodeB, audits }),
});
