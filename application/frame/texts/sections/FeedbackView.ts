export const FeedbackView = {};
