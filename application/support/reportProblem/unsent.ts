import { valuesOf } from '../reportForm/state';
import { makeKeepUnsent, unsentReports } from '../reportForm/unsentReports';
import { type ReportProblemState, reportProblemSlice } from './slice';
import { FIXED_PROPERTIES_ORDER, type PropertyName, type TicketProperties } from './ticketProperties';

/** The user's answers, by the names of their properties. */
export const writtenIn = (properties: TicketProperties): Readonly<Partial<Record<PropertyName, string>>> =>
  Object.fromEntries(FIXED_PROPERTIES_ORDER.map((name) => [name, properties[name].value]));

const valuesIn = ({ inputs, additionalProperties }: ReportProblemState) => ({
  ...valuesOf(inputs),
  written: writtenIn(additionalProperties),
});

export const unsent = unsentReports<ReturnType<typeof valuesIn>>('UNSENT_REQUESTS');
export const keepUnsent = makeKeepUnsent(reportProblemSlice, unsent, valuesIn);
