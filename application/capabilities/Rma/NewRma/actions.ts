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
 * What a search is given for an input that shows one text and means another, such as an address and its id.
 * The search for a contact also tells who it is.
 */
export const onSelectItemInSearchAction =
  (labelName: HeaderName, valueName: HeaderName, validators: readonly Validator[]) =>
  (label: string, value: string | number, person?: Contact): AppThunk =>
  (dispatch) => {
    if (person) dispatch(updateInputValue('contactPerson', person));
    dispatch(changeInput(labelName, label, validators));
    dispatch(changeInput(valueName, value, validators));
  };
