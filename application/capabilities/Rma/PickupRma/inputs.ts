import { email, required, runValidators, type Validator } from '../../../../components/Validators';
import type { Input } from '../../../frame/slices/inputs';

type Text = Input<string>;
const optional: Text = { value: '', isValid: true };
const missing: Text = { value: '', isValid: false };

const texts = {
  placeLabel: missing,
  name: missing,
  address: missing,
  address2: optional,
  address3: optional,
  address4: optional,
  postalCode: optional,
  city: missing,
  state_prov: optional,
  country: optional,
  contact: missing,
  phone: missing,
  email: missing,
  numberOfCarrier: optional,
  terms: optional,
  reference: optional,
  waybill: optional,
  packageNumber: optional,
  packageType: { value: 'BIG', isValid: true },
  weight: optional,
  weightUnit: { value: 'KG', isValid: true },
  cubicSize: optional,
  cubicSizeUnit: { value: 'M3', isValid: true },
  additionalText: optional,
};

export type TextName = keyof typeof texts;
export type PickupInputs = Readonly<Record<TextName, Text>> & { readonly rmaIds: Input<readonly string[]> };
export type PickupValues = { readonly [name in TextName]?: string | null };

export const noInputs: PickupInputs = { ...texts, rmaIds: { value: [], isValid: true } };

const VALIDATORS: { readonly [name in TextName]?: readonly Validator[] } = {
  name: [required],
  address: [required],
  contact: [required],
  phone: [required],
  email: [required, email],
};

export const validatorsOf = (name: TextName) => VALIDATORS[name] ?? [];

/** Stores what is known of the place and the contact. The form marks what it needs and does not get here. */
export function withValues(inputs: PickupInputs, values: PickupValues): PickupInputs {
  const known = Object.entries(values).map(([name, value]) => {
    const isValid = runValidators(value, validatorsOf(name as TextName)).length === 0;
    return [name, { value: value ?? '', isValid }];
  });
  return { ...inputs, ...Object.fromEntries(known) };
}
