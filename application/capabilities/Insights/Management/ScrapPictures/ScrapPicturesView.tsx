import { useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useAppDispatch, useSlice } from '../../../../../base/hooks';
import type { ScreenProps } from '../../../../../base/navigation';
import { t } from '../../../../../base/texts';
import { joinWithoutUselessSeparators } from '../../../../../base/utils/stringUtils';
import { DataWarehouseUnavailableError } from '../../../../../components/DataWarehouseUnavailableError';
import { LoadingOverlay } from '../../../../../components/LoadingOverlay';
import { Primary } from '../../../../../components/theme';
import { VantorFooterButton } from '../../../../../components/VantorFooterButton';
import { VantorStyledContainer } from '../../../../../components/VantorStyledContainer';
import { VantorStyledFooter } from '../../../../../components/VantorStyledFooter';
import { NoResultsFound } from '../core/NoResultsFound';
import { useScreenTurn } from '../core/screenTurn';
import { clearPicturesPreviewUrls, getPictureByIndex, getPicturesPreviewUrls } from './actions';
import { ScrapPicturesCarousel } from './ScrapPicturesCarousel';
import { scrapPicturesSlice } from './slice';

/** What a scrapped unit looked like. */
export default function ScrapPicturesView({ navigation }: ScreenProps) {
  useScreenTurn('free');
  const dispatch = useAppDispatch();
  const { picturesPreviewUrls, loading, errors } = useSlice(scrapPicturesSlice);
  const complaintId = navigation.getParam<string>('complaintId');
  useLayoutEffect(() => {
    void dispatch(getPicturesPreviewUrls(complaintId));
    return () => {
      dispatch(clearPicturesPreviewUrls());
    };
  }, [dispatch, complaintId]);

  if (errors.length) {
    return (
      <>
        <VantorStyledContainer style={layout.failed}>
          <DataWarehouseUnavailableError customWarning={joinWithoutUselessSeparators(errors, '\n')} />
        </VantorStyledContainer>
        <VantorStyledFooter>
          <VantorFooterButton
            primary
            text={t('Commons.Refresh')}
            action={() => dispatch(getPicturesPreviewUrls(complaintId))}
          />
        </VantorStyledFooter>
      </>
    );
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
  failed: { padding: 0, justifyContent: 'center' },
  pictures: { padding: 0, backgroundColor: Primary.TolvaneGray1 },
});
