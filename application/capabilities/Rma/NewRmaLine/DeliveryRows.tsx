import dayjs from 'dayjs';
import { useState } from 'react';
import { useAppDispatch } from '../../../../base/hooks';
import { t } from '../../../../base/texts';
import { DatePicker } from '../../../../components/DatePicker';
import { runValidators, type Validator } from '../../../../components/Validators';
import { VantorFormCheckbox } from '../../../../components/VantorFormCheckbox';
import { VantorFormInput } from '../../../../components/VantorFormInput';
import { VantorFormPicker } from '../../../../components/VantorFormPicker';
import { VantorFormText } from '../../../../components/VantorFormText';
import { dateNoTime } from '../../../frame/dates/DateTimeFormatter';
import {
  calculateContractualDeliveryTime,
  DELIVERY_WINDOWS,
  getDeliveryFlowDesc,
  getDeliveryFlowTitle,
} from '../core/rmaLineHelpers';
import { asksReason, offersExpedite, offersNextBusinessDay, offersTimedDelivery } from './chosenPart';
import { explain } from './explain';
import type { LineInputs } from './inputs';
import { changeInput, newRmaLineSlice } from './slice';
import { DESIRED_DATE, REQUIRED, SITE_ID, ticketValidators } from './validation';

interface DeliveryRowsProps {
  readonly inputs: LineInputs;
  readonly region: string | undefined;
}

/** How the good part is delivered: the terms of the contract, and the choices that it leaves to the user. */
export function DeliveryRows({ inputs, region }: DeliveryRowsProps) {
  const dispatch = useAppDispatch();
  const [showDatePicker, setShowDatePicker] = useState(false);
  const { serviceType, returnType, turnAroundTime, desiredDeliveryDate, deliveryWindow } = inputs;
  const named = (key: string) => ({ label: `${t(key)}:`, contentDescription: t(key) });

  const typed = (
    name: 'customerTicket' | 'siteId' | 'nextBusinessDayReason',
    key: string,
    validators: readonly Validator[],
    noOfLines?: number,
  ) => (
    <VantorFormInput
      {...named(key)}
      value={inputs[name].value}
      valid={inputs[name].isValid}
      validate={validators}
      multiline={noOfLines !== undefined}
      noOfLines={noOfLines}
      onChangeText={(text) => dispatch(changeInput(name, text, validators))}
    />
  );
  const box = (inputName: 'nextBusinessDay' | 'overnightExpedite', key: string) => (
    <VantorFormCheckbox
      {...named(key)}
      checked={inputs[inputName].value}
      onPress={() => dispatch(newRmaLineSlice.actions.delivery_method_press({ inputName }))}
    />
  );
  const chooseDate = (day?: Date) => {
    setShowDatePicker(false);
    dispatch(changeInput('desiredDeliveryDate', day ? dayjs(day).format('YYYY-MM-DDTHH:mm') : '', DESIRED_DATE));
  };

  return (
    <>
      {serviceType.value !== '' && (
        <VantorFormText
          {...named('NewRmaLine.DeliveryFlow')}
          value={getDeliveryFlowTitle(serviceType.value, returnType.value)}
          description={getDeliveryFlowDesc(serviceType.value, returnType.value)}
        />
      )}
      {turnAroundTime.value !== '' && (
        <VantorFormText
          {...named('NewRmaLine.ContractualDeliveryTime')}
          value={calculateContractualDeliveryTime(inputs.custCal.value, turnAroundTime.value, region)}
        />
      )}
      {inputs.showCustomerTicket.value && typed('customerTicket', 'NewRma.CustomerTicket', ticketValidators(inputs))}
      {inputs.showSiteId.value && typed('siteId', 'NewRma.SiteId', SITE_ID)}
      {(offersTimedDelivery(inputs) || desiredDeliveryDate.value !== '') && (
        <VantorFormInput
          {...named('NewRma.DesiredDeliveryDate')}
          value={dateNoTime(desiredDeliveryDate.value)}
          valid={desiredDeliveryDate.isValid}
          invalidText={runValidators(desiredDeliveryDate.value, DESIRED_DATE).join('')}
          editable={false}
          onDatePickPress={() => setShowDatePicker(true)}
        />
      )}
      {showDatePicker && (
        <DatePicker label={t('NewRma.DesiredDeliveryDate')} onChoose={chooseDate} onDismiss={() => chooseDate()} />
      )}
      {offersNextBusinessDay(inputs) && box('nextBusinessDay', 'NewRmaLine.NextBusinessDay')}
      {asksReason(inputs) && typed('nextBusinessDayReason', 'NewRmaLine.NextBusinessDayReason', REQUIRED, 4)}
      {offersExpedite(inputs) && box('overnightExpedite', 'NewRmaLine.OvernightExpedite')}
      {inputs.showOversized.value && (
        <VantorFormText
          label={t('NewRmaLine.PartSearchList.OversizedPartColumn')}
          helpModal={() =>
            explain(
              'NewRmaLine.OversizedHelp.Label',
              'NewRmaLine.OversizedHelp.OversizedText',
              'NewRmaLine.OversizedHelp.SupersizedText',
            )
          }
          value={inputs.oversizedPart.value}
        />
      )}
      {inputs.waitService.value && <VantorFormCheckbox {...named('NewRmaLine.WaitService')} checked disabled />}
      {inputs.showDeliveryWindow.value && (
        <VantorFormPicker
          label={t('NewRmaLine.DeliveryWindow')}
          helpModal={() =>
            explain(
              'NewRmaLine.DeliveryWindowHelp.Label',
              'NewRmaLine.DeliveryWindowHelp.TextPartOne',
              'NewRmaLine.DeliveryWindowHelp.TextPartTwo',
            )
          }
          selectedValue={deliveryWindow.value}
          value={deliveryWindow.value}
          valid={deliveryWindow.isValid}
          validate={REQUIRED}
          onValueChange={(value) => dispatch(changeInput('deliveryWindow', value, REQUIRED))}
        >
          {DELIVERY_WINDOWS}
        </VantorFormPicker>
      )}
    </>
  );
}
