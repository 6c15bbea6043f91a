import { fetchCategories, fetchSubCategories } from './categories';
import { sendReport } from './sendReport';
import { uploadAttachments } from './uploadAttachments';

export type { FeedbackCategory, FeedbackSubCategory } from './categories';
export type { FeedbackAnswer, FeedbackReport } from './sendReport';

/** The service that receives the users' reports. None of its functions reject. */
export const FeedbackService = { fetchCategories, fetchSubCategories, uploadAttachments, sendReport };
