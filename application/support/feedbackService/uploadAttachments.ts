import { formWithFile, type LocalFile } from '../../../device/upload';
import { failedResponse } from '../../frame/requests/callService';
import { HttpErrorCodeMessages } from '../../frame/requests/httpTexts';
import { ServiceResponse } from '../../frame/requests/ServiceResponse';
import { askFeedbackApi, log, refused } from './api';

/** Sends the files one by one, and stops at the first failure. Answers their ids, by which a report names them. */
export async function uploadAttachments(files: readonly LocalFile[]): Promise<ServiceResponse<readonly string[]>> {
  try {
    const ids: string[] = [];
    for (const file of files) {
      const answer = await askFeedbackApi('/v3/Attachments', {
        method: 'POST',
        body: await formWithFile('file', file),
      });
      if (!answer.ok) return refused(answer.status, HttpErrorCodeMessages[answer.status] ?? 'Unknown error');
      ids.push((await answer.json()).attachmentId);
    }
    return new ServiceResponse(true, ids);
  } catch (error) {
    return failedResponse(log, error);
  }
}
