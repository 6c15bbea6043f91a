import { useEffect } from 'react';
import { useAppDispatch, useSlice } from '../../../../base/hooks';
import type { ScreenProps } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { pickerRequired, required } from '../../../../components/Validators';
import { VantorFormInput } from '../../../../components/VantorFormInput';
import { VantorFormPicker } from '../../../../components/VantorFormPicker';
import { VantorStyledContent } from '../../../../components/VantorStyledContent';
import { useOpening } from '../../../frame/slices/useOpening';
import { SaveAndClear } from '../core/SaveAndClear';
import { getInitialData, save } from './actions';
import { changeInput, newShipToSlice } from './slice';

const { CLEAR_STATE } = newShipToSlice.actions;

const SITE_TYPES = [
  ['HOP', 'HOP - Hand Over Point'],
  ['RVP', 'RVP - Rendezvous Point'],
  ['SHIP_TO', 'SHIP_TO - Ship To'],
  ['WILL_CALL', 'WILL_CALL - Will Call'],
].map(([value = '', label = '']) => ({ key: value, value, label }));

const REQUIRED = [required];
const CHOSEN = [pickerRequired];

export default function NewShipToView({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { inputs, countryStates, saveButtonEnable, loading } = useSlice(newShipToSlice);
  const open = useOpening(newShipToSlice, CLEAR_STATE);
  useEffect(() => void open(getInitialData()), [open]);

  const label = (key: string) => `${t(`NewRma.NewShipTo.${key}`)}:`;
  const typed = (name: 'customerName' | 'address' | 'secondAddress' | 'postalCode' | 'city') => ({
    value: inputs[name].value,
    valid: inputs[name].isValid,
    validate: REQUIRED,
    onChangeText: (text: string) => dispatch(changeInput(name, text, REQUIRED)),
  });
  const chosen = (name: 'siteType' | 'state') => ({
    selectedValue: inputs[name].value,
    valid: inputs[name].isValid,
    onValueChange: (value: unknown) => dispatch(changeInput(name, value, CHOSEN)),
  });

  return (
    <>
      <VantorStyledContent>
        <VantorFormInput label={label('CustomerName')} {...typed('customerName')} />
        <VantorFormPicker label={label('SiteType')} {...chosen('siteType')}>
          {SITE_TYPES}
        </VantorFormPicker>
        <VantorFormInput label={label('Address')} {...typed('address')} />
        <VantorFormInput
          label=""
          contentDescription={`${t('NewRma.NewShipTo.Address')} 2`}
          {...typed('secondAddress')}
        />
        <VantorFormInput label={label('PostalCode')} {...typed('postalCode')} />
        <VantorFormInput label={label('City')} {...typed('city')} />
        <VantorFormInput
          label={label('Country')}
          value={inputs.country.label}
          valid={inputs.country.isValid}
          validate={REQUIRED}
          editable={false}
          disable
        />
        <VantorFormPicker label={label('StateProv')} {...chosen('state')} enabled={countryStates.length > 0}>
          {countryStates.map((state) => ({ key: state, value: state, label: state }))}
        </VantorFormPicker>
      </VantorStyledContent>
      <SaveAndClear
        canSave={saveButtonEnable}
        loading={loading}
        onSave={() => dispatch(save(navigation))}
        onClear={() => dispatch(CLEAR_STATE())}
      />
    </>
  );
}
