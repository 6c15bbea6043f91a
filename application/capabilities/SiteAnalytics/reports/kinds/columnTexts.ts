import { t } from '../../../../../base/texts';

/** The titles of one report's columns. */
export const titlesOf = (report: string) => (name: string) => t(`SiteAnalytics.${report}.TableHeader.${name}`);
