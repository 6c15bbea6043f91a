import { fetchCategories, fetchSubCategories } from './categories';
import { sendReport } from './sendReport';
import { uploadAttachments } from './uploadAttachments';

export type { FeedbackCategory, FeedbackSubCategory } from './categories';
export type { FeedbackAnswer, FeedbackReport } from './sendReport';

/** The service that takes the users' reports. No operation rejects. */
export const FeedbackService = { fetchCategories, fetchSubCategories, uploadAttachments, sendReport };
