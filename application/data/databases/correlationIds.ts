const UUID = /[\da-f]{8}(?:-[\da-f]{4}){3}-[\da-f]{12}/gi;

/** The ids by which phone and server know the phone's rows, wherever they stand in there. */
export const correlationIdsIn = (content: object): readonly string[] => JSON.stringify(content).match(UUID) ?? [];
