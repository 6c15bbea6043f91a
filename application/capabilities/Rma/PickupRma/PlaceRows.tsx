import { useAppDispatch } from '../../../../base/hooks';
import type { Navigation } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { VantorFormInput } from '../../../../components/VantorFormInput';
import { VantorFormPicker } from '../../../../components/VantorFormPicker';
import type { Country } from '../core/countries';
import { chooseCountry, onSelectItemInPredefinedPlaceSearchAction } from './actions';
import type { PickupInputs } from './inputs';
import { ChoiceRow, labelOf, TextRow } from './rows';

interface PlaceRowsProps {
  readonly navigation: Navigation;
  readonly inputs: PickupInputs;
  readonly countries: readonly Country[];
  readonly countryStates: readonly string[];
}

/** Where the units are collected, and who hands them over. */
export function PlaceRows({ navigation, inputs, countries, countryStates }: PlaceRowsProps) {
  const dispatch = useAppDispatch();
  const { placeLabel, country } = inputs;
  const several = { multiline: true, autoHeight: true };
  const next = (line: number) => ({ contentDescription: `${t('PickupRma.Address')} ${line}` });
  return (
    <>
      <VantorFormInput
        label={labelOf('PredefinedPlace')}
        value={placeLabel.value}
        valid={placeLabel.isValid}
        editable={false}
        {...(placeLabel.value && several)}
        onSearchPress={() => navigation.navigate('PlaceSearch', { onSelectItemInPredefinedPlaceSearchAction })}
      />
      <TextRow inputs={inputs} name="name" text="Name" {...several} />
      <TextRow inputs={inputs} name="address" text="Address" />
      <TextRow inputs={inputs} name="address2" {...next(2)} />
      <TextRow inputs={inputs} name="address3" {...next(3)} />
      <TextRow inputs={inputs} name="address4" {...next(4)} />
      <TextRow inputs={inputs} name="postalCode" text="PostalCode" />
      <TextRow inputs={inputs} name="city" text="City" />
      <ChoiceRow inputs={inputs} name="state_prov" text="State" choices={countryStates} />
      <VantorFormPicker
        label={labelOf('Country')}
        noInitialValue
        selectedValue={country.value}
        onValueChange={(code) => dispatch(chooseCountry(String(code)))}
      >
        {countries.map(({ Country: code, Description }) => ({ key: code, value: code, label: Description }))}
      </VantorFormPicker>
      <TextRow inputs={inputs} name="contact" text="Contact" />
      <TextRow inputs={inputs} name="phone" text="Phone" keyboardType="phone-pad" />
      <TextRow inputs={inputs} name="email" text="Email" />
    </>
  );
}
