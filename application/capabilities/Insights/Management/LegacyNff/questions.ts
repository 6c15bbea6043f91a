import { Logger } from '../../../../../base/log/Logger';
import { reportQuestions } from '../core/questions';
import { managementSlice } from './slice';

export const logger = new Logger('Managment');

const { nffLoading, nffError } = managementSlice.actions;
export const { ask, drop } = reportQuestions({ logger, setLoading: nffLoading, setErrors: nffError });
