import { t } from '../../base/texts';
import { VantorBubleButton, type VantorBubleButtonProps } from '../VantorBubleButton';

export const ScrollToTopButton = (props: Omit<VantorBubleButtonProps, 'text'> & { readonly text?: string }) => (
  <VantorBubleButton {...props} text={t('Commons.ScrollToTop')} />
);
