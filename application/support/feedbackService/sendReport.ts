import { Logger } from '../../../base/log/Logger';
import { getDeviceId, getInterfaceType, getOperatingSystem } from '../../../base/utils/deviceInfo';
import { getActiveModuleId, getActiveModuleName } from '../../data/modules';
import { failedResponse } from '../../frame/requests/callService';
import { ServiceResponse } from '../../frame/requests/ServiceResponse';
import { askFeedbackApi, JSON_HEADERS, log, refusalOf, refused } from './api';

export interface FeedbackReport {
  readonly subject: string;
  readonly subCategoryId: string;
  readonly content: string;
  readonly attachmentsIds: readonly string[];
  readonly additionalProperties: Readonly<Record<string, string>>;
}

export interface FeedbackAnswer {
  readonly feedbackId?: string | number;
  readonly requestNumber?: string | null;
}

/**
 * Sends a report, with the versions of app and phone. If it fails and still has a payload, the service has accepted the
 * report but given it no id.
 */
export async function sendReport(report: FeedbackReport): Promise<ServiceResponse<FeedbackAnswer>> {
  try {
    const { subject, subCategoryId, content, attachmentsIds, additionalProperties } = report;
    const body = JSON.stringify({
      interfaceType: getInterfaceType(),
      deviceId: getDeviceId(),
      moduleId: (await getActiveModuleId()) || undefined,
      moduleName: (await getActiveModuleName()) || undefined,
      operationSystem: getOperatingSystem(),
      subject,
      subCategoryId,
      content,
      attachmentsIds,
      additionalProperties,
    });
    const answer = await askFeedbackApi('/v3.0/Feedbacks', { method: 'POST', headers: JSON_HEADERS, body });
    if (!answer.ok) return refused(answer.status, await refusalOf(answer, 'Unable to post report'));
    const told: FeedbackAnswer | null = await answer.json();
    if (told?.feedbackId) return new ServiceResponse(true, told);
    return refused(answer.status, Logger.formatErrorLog(told), told ?? {});
  } catch (error) {
    return failedResponse(log, error);
  }
}
