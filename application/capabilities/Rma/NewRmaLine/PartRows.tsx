import { useAppDispatch } from '../../../../base/hooks';
import type { Navigation } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { VantorFormInput } from '../../../../components/VantorFormInput';
import { VantorFormSegmentInput } from '../../../../components/VantorFormSegmentInput';
import { VantorFormText } from '../../../../components/VantorFormText';
import { changeQuantity, changeSerialId, scanPartId, scanSerialId, searchPart } from './actions';
import { explain } from './explain';
import type { LineInputs } from './inputs';
import { changeInput } from './slice';
import { QUANTITY, REQUIRED, serialIdValidators, takesSerialId } from './validation';

interface PartRowsProps {
  readonly navigation: Navigation;
  readonly inputs: LineInputs;
  readonly isSurveyNeeded: boolean;
}

/** Which part is faulty, and how many there are. */
export function PartRows({ navigation, inputs, isSurveyNeeded }: PartRowsProps) {
  const dispatch = useAppDispatch();
  const { partId, quantity, serialId } = inputs;
  const hasSerialId = takesSerialId(quantity.value);
  const quantityLabel = t('NewRmaLine.Quantity');

  const reference = (name: 'reference1' | 'reference2', label: string) => (
    <VantorFormInput
      label={`${label}:`}
      contentDescription={label}
      value={inputs[name].value}
      onChangeText={(text) => dispatch(changeInput(name, text))}
    />
  );
  return (
    <>
      <VantorFormSegmentInput
        label={t('NewRmaLine.PartId.Label')}
        helpModal={() => explain('NewRmaLine.PartId.Label', 'NewRmaLine.PartId.HelpText')}
        description={inputs.partNote.value}
        value={partId.value}
        valid={partId.isValid}
        validate={REQUIRED}
        editable={false}
        multiline
        autoHeight
        onSearchPress={() => searchPart(navigation)}
        onBarcodePress={() => scanPartId(navigation)}
      />
      {isSurveyNeeded ? (
        <VantorFormText label={`${quantityLabel}:`} value={quantity.value} />
      ) : (
        <VantorFormInput
          numericOnly
          label={`${quantityLabel}:`}
          contentDescription={quantityLabel}
          value={quantity.value}
          valid={quantity.isValid}
          validate={QUANTITY}
          onChangeText={(text) => dispatch(changeQuantity(text))}
        />
      )}
      <VantorFormSegmentInput
        label={t('NewRmaLine.SerialId.Label')}
        helpModal={() => explain('NewRmaLine.SerialId.Label', 'NewRmaLine.SerialId.HelpText')}
        value={serialId.value}
        valid={serialId.isValid}
        validate={serialIdValidators(inputs, isSurveyNeeded)}
        editable={hasSerialId}
        disable={!hasSerialId}
        onChangeText={(text) => dispatch(changeSerialId(text))}
        onBarcodePress={() => scanSerialId(navigation)}
      />
      {reference('reference1', t('NewRmaLine.Reference1'))}
      {reference('reference2', t('NewRmaLine.Reference2'))}
    </>
  );
}
