import { useAppDispatch } from '../../../../base/hooks';
import type { Navigation } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { CustomModal } from '../../../../components/ModalWindow';
import { VantorFormInput } from '../../../../components/VantorFormInput';
import { VantorFormText } from '../../../../components/VantorFormText';
import { changeInput, onSelectItemInSearchAction, required } from './actions';
import { onSelectItemInPlaceSearchAction } from './places';
import type { HeaderName, NewRmaState } from './slice';

const REQUIRED = [required];

const explainPlace = () =>
  CustomModal({
    title: t('NewRma.PlaceId.Label'),
    content: t('NewRma.PlaceId.HelpText'),
    buttons: [{ text: t('Commons.Close') }],
  });

interface HeaderFormProps {
  readonly navigation: Navigation;
  readonly inputs: NewRmaState['inputs'];
}

/** The fields of the header: the place, the addresses and the customer's references. */
export function HeaderForm({ navigation, inputs }: HeaderFormProps) {
  const dispatch = useAppDispatch();
  const label = (key: string) => `${t(`NewRma.${key}`)}:`;
  const { placeLabel, shipToLabel, contactLabel, poRequired, po } = inputs;

  /** A field whose value the user chooses on another screen. */
  const chosen = ({ value, isValid }: typeof placeLabel) => ({
    value,
    valid: isValid,
    editable: false,
    multiline: isValid,
    autoHeight: isValid,
  });
  /** A field that the user may leave empty. */
  const typed = (name: 'customerRef' | 'notaFiscal' | 'problemDescription') => ({
    value: inputs[name].value,
    onChangeText: (text: string) => dispatch(changeInput(name, text)),
  });
  const search = (routeName: 'ShipToSearch' | 'ContactSearch', labelName: HeaderName, valueName: HeaderName) =>
    inputs.placeId.isValid
      ? () =>
          navigation.navigate(routeName, {
            onSelectItemInSearchAction: onSelectItemInSearchAction(labelName, valueName, REQUIRED),
          })
      : undefined;

  return (
    <>
      <VantorFormInput
        {...chosen(placeLabel)}
        label={t('NewRma.PlaceId.Label')}
        helpModal={explainPlace}
        validate={REQUIRED}
        onSearchPress={() =>
          navigation.navigate('PlaceSearch', {
            onSelectItemInPlaceSearchAction: onSelectItemInPlaceSearchAction(REQUIRED),
          })
        }
      />
      <VantorFormText label={label('PoRequired')} value={t(poRequired.value ? 'Commons.Yes' : 'Commons.No')} />
      <VantorFormInput
        label={label('Po')}
        value={po.value}
        valid={!poRequired.value || po.isValid}
        validate={REQUIRED}
        editable={po.editable}
        disable={!po.editable}
        onChangeText={(text) => dispatch(changeInput('po', text, REQUIRED))}
      />
      <VantorFormInput label={label('CustomerRef')} {...typed('customerRef')} />
      <VantorFormInput
        {...chosen(shipToLabel)}
        label={label('ShipTo')}
        value={shipToLabel.value || t('NewRma.PlaceIdRequired')}
        onSearchPress={search('ShipToSearch', 'shipToLabel', 'shipTo')}
      />
      <VantorFormInput
        {...chosen(contactLabel)}
        label={label('Contact')}
        value={contactLabel.value || t('NewRma.PlaceIdRequired')}
        onSearchPress={search('ContactSearch', 'contactLabel', 'contact')}
      />
      {inputs.notaFiscal.isVisible && <VantorFormInput label={label('NotaFiscal')} {...typed('notaFiscal')} />}
      <VantorFormInput label={label('ProblemDescription')} {...typed('problemDescription')} multiline noOfLines={4} />
    </>
  );
}
