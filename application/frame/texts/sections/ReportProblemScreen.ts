export const ReportProblemScreen = {};
