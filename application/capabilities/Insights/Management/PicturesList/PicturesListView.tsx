import { useCallback, useEffect, useMemo } from 'react';
import { useAppDispatch, useSlice } from '../../../../../base/hooks';
import { paramsOf, type ScreenProps } from '../../../../../base/navigation';
import { type SearchColumns, SearchScreen, useSearch } from '../../../../../components/SearchScreen';
import { ReportFailure } from '../core/ReportFailure';
import { clearPicturesList, getPicturesList } from '../ReturnVolume/actions';
import { returnVolumeSlice } from '../ReturnVolume/slice';
import { ComplaintRow, type ShownComplaint } from './ComplaintRow';

const COLUMNS: SearchColumns<ShownComplaint> = {
  receiveDate: 'ManagementCockpit.PicturesList.ReceiveDate',
  serialNumber: 'ManagementCockpit.PicturesList.SerialNumber',
};

const monthOf = (date: string) => date && `${date.slice(5, 7)}/${date.slice(0, 4)}`;

/** The returned units of one product. Some of them have pictures. */
export default function PicturesListView({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { picturesList, picturesErrors: errors, loading } = useSlice(returnVolumeSlice);
  const { customer, productNo } = paramsOf<'HWReturnInsightsPicturesList'>(navigation);
  const load = useCallback(() => dispatch(getPicturesList(customer, productNo)), [dispatch, customer, productNo]);
  useEffect(() => {
    void load();
    return () => {
      dispatch(clearPicturesList());
    };
  }, [dispatch, load]);

  const complaints = useMemo(
    () =>
      picturesList.map(
        (complaint, itemUniqueKey): ShownComplaint => ({
          itemUniqueKey,
          complaintId: complaint.complaintId,
          serialNumber: complaint.serial_Number,
          receiveDate: monthOf(complaint.eventDate),
          hasPictures: Boolean(complaint.scrapPicturesFlag),
        }),
      ),
    [picturesList],
  );
  const search = useSearch(complaints, COLUMNS);

  if (errors.length) return <ReportFailure errors={errors} loading={loading} onRefresh={load} />;
  return (
    <SearchScreen
      {...search}
      loading={Number(loading)}
      customElementRenderer={(complaint) => (
        <ComplaintRow
          complaint={complaint}
          onShowPictures={(complaintId) => navigation.navigate('ManagementScrapPictures', { complaintId })}
        />
      )}
    />
  );
}
