import { useEffect, useState } from 'react';
import { useAppDispatch, useSlice } from '../../../../base/hooks';
import { paramsOf, type ScreenProps } from '../../../../base/navigation';
import { VantorCollapsingList } from '../../../../components/VantorCollapsingList';
import { VantorStyledContent } from '../../../../components/VantorStyledContent';
import { useOpening } from '../../../frame/slices/useOpening';
import { SaveAndClear } from '../core/SaveAndClear';
import { addRmas, clearForm, initalizeData, removeRmaFromList } from './actions';
import { PlaceRows } from './PlaceRows';
import { ShipmentRows } from './ShipmentRows';
import { confirmAndSave } from './save';
import { pickupRmaSlice } from './slice';

export default function PickupRmaView({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { inputs, countries, countryStates, saveButtonEnable, loading } = useSlice(pickupRmaSlice);
  const [requestIds] = useState(() => paramsOf<'PickupRMA'>(navigation).rmaId ?? []);
  const open = useOpening(pickupRmaSlice, pickupRmaSlice.actions.RESET_STATE);
  useEffect(() => void open(initalizeData(requestIds)), [open, requestIds]);

  const { value: rmaIds } = inputs.rmaIds;
  return (
    <>
      <VantorStyledContent>
        <VantorCollapsingList
          title="RMA"
          items={rmaIds}
          onPress={(requestId) => navigation.navigate('DetailsRma', { requestId })}
          onDelete={(requestId) => dispatch(removeRmaFromList(requestId))}
          addAction={() => dispatch(addRmas(navigation))}
        />
        <PlaceRows navigation={navigation} inputs={inputs} countries={countries} countryStates={countryStates} />
        <ShipmentRows navigation={navigation} inputs={inputs} />
      </VantorStyledContent>
      <SaveAndClear
        canSave={saveButtonEnable && rmaIds.length > 0}
        loading={loading}
        onSave={() => dispatch(confirmAndSave(navigation))}
        onClear={() => dispatch(clearForm())}
      />
    </>
  );
}
