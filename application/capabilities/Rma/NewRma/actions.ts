import { Logger } from '../../../../base/log/Logger';
import type { AppThunk } from '../../../../base/store';
import { required as anyRequired, type Validator } from '../../../../components/Validators';
import { countedBy } from '../../../frame/actions/counted';
import { inputActions } from '../../../frame/slices/inputs';
import type { Contact } from '../createRma/rows';
import { type HeaderName, newRmaSlice } from './slice';

const types = newRmaSlice.actions;

export const { changeInput, updateInputValue } = inputActions(types);

export const logger = new Logger('NewRmaActions');
export const counted = countedBy(newRmaSlice, (result) => types.LOADING({ result }), logger);

export const required: Validator = (value) => anyRequired(value, 'Commons.FieldCanNotBeEmpty');

/**
 * The callback for a search whose choice fills two inputs: the text that the user reads, and the id behind it. The
 * search for a contact also passes the person.
 */
export const onSelectItemInSearchAction =
  (labelName: HeaderName, valueName: HeaderName, validators: readonly Validator[]) =>
  (label: string, value: string | number, person?: Contact): AppThunk =>
  (dispatch) => {
    if (person) dispatch(updateInputValue('contactPerson', person));
    dispatch(changeInput(labelName, label, validators));
    dispatch(changeInput(valueName, value, validators));
  };
