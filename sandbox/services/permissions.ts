import { GROUPS } from '../people';
import type { Service } from '../service';

const CAPABILITIES: Record<string, readonly string[]> = {
  [GROUPS.customers]: ['rma', 'insights'],
  [GROUPS.engineers]: ['rma', 'siteAnalytics', 'insights'],
};

/** Answers what the signed-in user may use, whoever the request names. */
export const permissions: Service = ({ platform }) => {
  platform.post('/capability-manager-api/api/capabilities/access/list', (call) => {
    const granted = call.get('user').groups.flatMap((group) => CAPABILITIES[group] ?? []);
    return call.json({ capabilities: [...new Set(granted)] });
  });
};
