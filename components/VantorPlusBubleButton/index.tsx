import { t } from '../../base/texts';
import { BubleButtonStyles, VantorBubleButton, type VantorBubleButtonProps } from '../VantorBubleButton';

const SIZE = 6 * BubleButtonStyles.label.fontSize;
// Moves the sign up, since it is low in its line.
const styles = { label: { fontSize: SIZE, lineHeight: SIZE, transform: [{ translateY: -SIZE / 12 }] } };

/** The floating "+", which adds something. */
export const VantorPlusBubleButton = (props: Omit<VantorBubleButtonProps, 'text' | 'styles'>) => (
  <VantorBubleButton contentDescription={t('Commons.New')} {...props} text="+" styles={styles} />
);
