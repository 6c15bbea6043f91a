import { useMemo } from 'react';
import { t } from '../../../base/texts';
import { BrandColors, Fonts } from '../../../components/theme';
import { VantorButton } from '../../../components/VantorButton';
import { inkOn, typeColor } from '../inbox/cardStyles';

const { TolvaneGray2 } = BrandColors.Primary;

interface DismissAllButtonProps {
  readonly notificationCount: number;
  readonly notificationType?: string;
  readonly action: () => void;
}

export function DismissAllButton({ notificationCount, notificationType, action }: DismissAllButtonProps) {
  const style = useMemo(
    () => ({
      opacity: {
        width: '100%',
        margin: 0,
        justifyContent: 'center',
        borderWidth: 1,
        borderTopWidth: 0,
        borderRadius: 0,
        borderColor: TolvaneGray2,
        backgroundColor: typeColor(notificationType),
      } as const,
      text: { fontFamily: Fonts.Ondrea, fontSize: 15, color: inkOn(notificationType) },
    }),
    [notificationType],
  );
  return (
    <VantorButton
      text={t('PopupNotificationView.DismissAllButton', { notificationCount })}
      style={style}
      action={action}
    />
  );
}
