import { t } from '../../../../base/texts';
import { ErrorTypes } from '../../../data/databases';
import { type AvailableApplication, DEFAULT_APPLICATION_ID } from '../../../data/modules';
import type { DatabaseRequestResult } from './databases';

/** What an error may say about the database or code package that failed. */
interface Failure {
  readonly type?: string;
  readonly applicationId?: string;
  readonly deploymentKey?: string;
  readonly requiredSpace?: () => number | undefined;
}

type Modules = readonly AvailableApplication[];

export const isSpaceMissing = (error: unknown): boolean => (error as Failure | null)?.type === ErrorTypes.NO_SPACE;

function nameOf(modules: Modules, { applicationId, deploymentKey }: Failure): string | undefined {
  const module =
    modules.find(({ id }) => id === applicationId) ??
    modules.find(({ deployments = [] }) => deployments.some(({ key }) => key && key === deploymentKey));
  return module?.name;
}

/** Why the phone could not be set up. */
export function criticalMessage(error: unknown, modules: Modules): string {
  if (!isSpaceMissing(error)) return t('FirstAppRun.CriticalErrorOccurred');
  const space = (error as Failure).requiredSpace?.();
  return space
    ? t('Commons.NoSpaceLeftRequired', { required: space * Math.max(1, modules.length) })
    : t('Commons.NoSpaceLeft');
}

/** Which module is missing, and how to get it later. */
export function moduleMessage(error: unknown, modules: Modules): string {
  const name = nameOf(modules, (error ?? {}) as Failure);
  const what = name ? t('FirstAppRun.SomeErrorOccurredName', { name }) : t('FirstAppRun.SomeErrorOccurred');
  return `${what} ${t('FirstAppRun.NonCriticalErrorOccurred')}`;
}

/** Which databases the server refused, and what that means. */
export function refusalMessage(refused: readonly DatabaseRequestResult[], modules: Modules): string {
  const [first, ...others] = refused;
  const name = first && others.length === 0 ? nameOf(modules, first) : undefined;
  const what = name ? t('FirstAppRun.DbRequestError', { name }) : t('FirstAppRun.DbRequestErrors');
  const isCritical = refused.some(({ applicationId }) => applicationId === DEFAULT_APPLICATION_ID);
  return `${what} ${t(`FirstAppRun.${isCritical ? 'CriticalErrorOccurred' : 'NonCriticalErrorOccurred'}`)}`;
}
