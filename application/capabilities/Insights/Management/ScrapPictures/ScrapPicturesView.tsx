import { useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useAppDispatch, useSlice } from '../../../../../base/hooks';
import { paramsOf, type ScreenProps } from '../../../../../base/navigation';
import { LoadingOverlay } from '../../../../../components/LoadingOverlay';
import { Primary } from '../../../../../components/theme';
import { VantorStyledContainer } from '../../../../../components/VantorStyledContainer';
import { NoResultsFound } from '../core/NoResultsFound';
import { ReportFailure } from '../core/ReportFailure';
import { useScreenTurn } from '../core/screenTurn';
import { managementSlice } from '../LegacyNff/slice';
import { clearPicturesPreviewUrls, getPictureByIndex, getPicturesPreviewUrls } from './actions';
import { ScrapPicturesCarousel } from './ScrapPicturesCarousel';

export default function ScrapPicturesView({ navigation }: ScreenProps) {
  useScreenTurn('free');
  const dispatch = useAppDispatch();
  const { picturesPreviewUrls, loading, errors } = useSlice(managementSlice);
  const { complaintId } = paramsOf<'ManagementScrapPictures'>(navigation);
  useLayoutEffect(() => {
    void dispatch(getPicturesPreviewUrls(complaintId));
    return () => {
      dispatch(clearPicturesPreviewUrls());
    };
  }, [dispatch, complaintId]);

  if (errors.length) {
    const refresh = () => dispatch(getPicturesPreviewUrls(complaintId));
    return <ReportFailure errors={errors} loading={loading} onRefresh={refresh} />;
  }
  return (
    <VantorStyledContainer style={layout.pictures}>
      {picturesPreviewUrls.length === 0 && !loading && <NoResultsFound theme="Dark" />}
      {picturesPreviewUrls.length > 0 && (
        <ScrapPicturesCarousel
          pictures={picturesPreviewUrls}
          onShow={(index) => dispatch(getPictureByIndex(complaintId, index))}
        />
      )}
      <LoadingOverlay loading={loading} />
    </VantorStyledContainer>
  );
}

const layout = StyleSheet.create({
  pictures: { padding: 0, backgroundColor: Primary.TolvaneGray1 },
});
