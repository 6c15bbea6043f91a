import { trackEvent } from '../../../base/statistics';
import { BrandColors } from '../../../components/theme';
import { NotificationCard } from '../inbox/NotificationCard';
import { SwipeableView } from './SwipeableView';

const styles = {
  content: {
    // A long message must not push the button under it out of the window.
    maxHeight: 240,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: BrandColors.Primary.TolvaneGray2,
    // Lifts it off a screen of the same colour.
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.5)',
  },
} as const;

interface PopupNotificationItemProps {
  readonly id: number;
  readonly title: string;
  readonly message: string;
  readonly notificationType?: string;
  readonly createdDttm?: string;
  readonly onPress?: () => void;
  readonly onDismiss?: (id: number) => void;
}

/** A card that is pressed to act on it, or swiped away. Either way it is gone then. */
export function PopupNotificationItem({ id, title, onPress, onDismiss, ...card }: PopupNotificationItemProps) {
  const press = () => {
    trackEvent({ action: 'Notification pressed', label: title });
    onPress?.();
    onDismiss?.(id);
  };
  const swipe = () => {
    trackEvent({ action: 'Notification dismissed', label: title });
    onDismiss?.(id);
  };
  return (
    <SwipeableView onSwipePerformed={swipe}>
      <NotificationCard {...card} title={title} numberOfLines={10} styles={styles} onPress={press} onDismiss={swipe} />
    </SwipeableView>
  );
}
