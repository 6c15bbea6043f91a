import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { BrandColors, type ThemeName, withTheme } from '../../../components/theme';
import { NotificationStatus, NotificationType, type PushNotification } from '../../frame/notifications/types';
import { type CardStyleChanges, typeColor } from './cardStyles';
import { NotificationCard } from './NotificationCard';

const { Primary, Secondary } = BrandColors;

const styles = StyleSheet.create({ row: { paddingVertical: 5, paddingHorizontal: 10 } });

function rowStyles({ notificationType, status }: PushNotification, theme: ThemeName): CardStyleChanges {
  const isPlain = !notificationType || notificationType === NotificationType.INFORMATION;
  const ink = theme === 'Light' ? { color: Primary.TolvaneBlack } : {};
  return {
    content: {
      borderWidth: 1,
      borderColor: Primary.TolvaneGray2,
      ...(!isPlain && { borderRightWidth: 2, borderRightColor: typeColor(notificationType) }),
      ...(status !== NotificationStatus.APPROVED && { borderLeftWidth: 4, borderLeftColor: Secondary.TolvaneBlue }),
      ...(theme === 'Light' && { backgroundColor: Primary.TolvaneGray5 }),
    },
    title: ink,
    message: ink,
  };
}

interface PushNotificationListItemProps {
  readonly notif: PushNotification;
  readonly onPress: (notification: PushNotification) => void;
  readonly theme: ThemeName;
}

/** A notification in the inbox. It has a blue edge until it is read. */
export const PushNotificationListItem = withTheme(
  memo(({ notif, onPress, theme }: PushNotificationListItemProps) => {
    const card = useMemo(() => rowStyles(notif, theme), [notif, theme]);
    return (
      <View style={styles.row}>
        <NotificationCard
          title={notif.title ?? ''}
          message={notif.message ?? ''}
          createdDttm={notif.createdDttm}
          styles={card}
          onPress={() => onPress(notif)}
        />
      </View>
    );
  }),
);
