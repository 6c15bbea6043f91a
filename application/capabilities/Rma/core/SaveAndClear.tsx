import { t } from '../../../../base/texts';
import { LoadingOverlay } from '../../../../components/LoadingOverlay';
import { VantorFooterButton } from '../../../../components/VantorFooterButton';
import { VantorStyledFooter } from '../../../../components/VantorStyledFooter';
import { RMA_EVENT_CATEGORY } from './rmaConstants';

interface SaveAndClearProps {
  readonly canSave: boolean;
  readonly loading: number;
  readonly onSave: () => unknown;
  readonly onClear: () => unknown;
}

/** The buttons below a form. They are disabled while something is read or saved. */
export const SaveAndClear = ({ canSave, loading, onSave, onClear }: SaveAndClearProps) => (
  <>
    <VantorStyledFooter>
      <VantorFooterButton
        primary
        text={t('Commons.Save')}
        disabled={!canSave || loading > 0}
        trackingCategory={RMA_EVENT_CATEGORY}
        action={onSave}
      />
      <VantorFooterButton text={t('Commons.Clear')} disabled={loading > 0} action={onClear} />
    </VantorStyledFooter>
    <LoadingOverlay loading={loading} />
  </>
);
