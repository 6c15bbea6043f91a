import type { Navigation } from '../../../../base/navigation';
import { runBarCodeScanner } from '../core/runBarCodeScanner';
import type { PickupInputs } from './inputs';
import { ChoiceRow, TextRow } from './rows';
import { changeInput } from './slice';

const PACKAGE_TYPES = ['EA - Each'];
const WEIGHT_UNITS = ['KG - Kilograms'];
const CUBIC_SIZE_UNITS = ['CQ - Cubic Centimeters', 'M3 - Cubic Meters', 'MQ - Cubic Meters'];

interface ShipmentRowsProps {
  readonly navigation: Navigation;
  readonly inputs: PickupInputs;
}

/** Who carries the units, and how many packages there are, with their sizes. */
export function ShipmentRows({ navigation, inputs }: ShipmentRowsProps) {
  const scan = () => runBarCodeScanner('waybill', 'Waybill', navigation, (waybill) => changeInput('waybill', waybill));
  return (
    <>
      <TextRow inputs={inputs} name="numberOfCarrier" text="NumberOfCarrier" />
      <TextRow inputs={inputs} name="terms" text="Terms" />
      <TextRow inputs={inputs} name="reference" text="Reference" />
      <TextRow inputs={inputs} name="waybill" text="Waybill" onBarcodePress={scan} />
      <TextRow inputs={inputs} name="packageNumber" text="PackageNumber" numericOnly />
      <ChoiceRow inputs={inputs} name="packageType" text="PackageType" choices={PACKAGE_TYPES} />
      <TextRow inputs={inputs} name="weight" text="Weight" numericOnly />
      <ChoiceRow inputs={inputs} name="weightUnit" text="WeightUnit" choices={WEIGHT_UNITS} />
      <TextRow inputs={inputs} name="cubicSize" text="CubicSize" numericOnly />
      <ChoiceRow inputs={inputs} name="cubicSizeUnit" text="CubicSizeUnit" choices={CUBIC_SIZE_UNITS} />
      <TextRow inputs={inputs} name="additionalText" text="AdditionalText" />
    </>
  );
}
