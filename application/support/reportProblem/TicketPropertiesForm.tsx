import { useAppDispatch, useSlice } from '../../../base/hooks';
import { t } from '../../../base/texts';
import { VantorFormInput } from '../../../components/VantorFormInput';
import { VantorFormPicker } from '../../../components/VantorFormPicker';
import { tell } from '../reportForm/messages';
import { OfficeHoursInput } from './OfficeHoursInput';
import { reportProblemSlice } from './slice';
import { updateAdditionalProperty } from './ticketActions';
import { FIXED_PROPERTIES_ORDER, type PropertyName, type TicketProperty } from './ticketProperties';

interface PropertyRowProps {
  readonly name: PropertyName;
  readonly property: TicketProperty;
}

function PropertyRow({ name, property }: PropertyRowProps) {
  const dispatch = useAppDispatch();
  const { value, values = [], errorText = '', description } = property;
  if (name === 'Office Hours') return <OfficeHoursInput label={name} value={value} />;
  const help = description ?? values.find((choice) => choice.value === value)?.description;
  const common = {
    label: name,
    valid: !errorText,
    invalidText: errorText,
    helpModal: help ? () => tell('Commons.Help', help) : undefined,
  };
  if (!values.length) {
    return (
      <VantorFormInput
        {...common}
        value={value}
        onChangeText={(text) => dispatch(updateAdditionalProperty(name, text))}
        blurOnSubmit={false}
      />
    );
  }
  return (
    <VantorFormPicker
      {...common}
      noInitialValue
      selectedValue={value}
      selectedLabel={value || t('Commons.Select')}
      onValueChange={(chosen) => dispatch(updateAdditionalProperty(name, String(chosen)))}
    >
      {values.map((choice) => ({ key: choice.value, value: choice.value, label: choice.name ?? choice.value }))}
    </VantorFormPicker>
  );
}

/** Shows the properties by which the support desk sorts requests, if the chosen sub-category needs them. */
export function TicketPropertiesForm({ category }: { readonly category: string }) {
  const { additionalProperties } = useSlice(reportProblemSlice);
  return FIXED_PROPERTIES_ORDER.map((name) => {
    const property: TicketProperty = additionalProperties[name];
    if (property.hidden || (property.category && property.category !== category)) return null;
    return <PropertyRow key={name} name={name} property={property} />;
  });
}
