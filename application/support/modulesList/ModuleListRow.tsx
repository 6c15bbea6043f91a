import { View } from 'react-native';
import { trackEvent } from '../../../base/statistics';
import { t } from '../../../base/texts';
import { VantorIcon } from '../../../components/Icons';
import { Text } from '../../../components/Text';
import { TouchableOpacityDebounce, withDebounce } from '../../../components/Touchables';
import { type ThemeName, withTheme } from '../../../components/theme';
import { VantorIconButton } from '../../../components/VantorIconButton';
import type { DeploymentOption } from './slice';
import { getSingleApplicationStyles } from './styles';

// A double tap must not start two downloads.
const IconButton = withDebounce(VantorIconButton, 1000);

export interface ModuleHandlers {
  readonly onDownload: (option: DeploymentOption) => void;
  readonly onReinitialize: (option: DeploymentOption) => void;
  readonly onSwitch: (option: DeploymentOption) => void;
  readonly onInfo: (option: DeploymentOption) => void;
}

interface ModuleListRowProps extends ModuleHandlers {
  readonly item: DeploymentOption;
  readonly theme: ThemeName;
}

/** One module: what the phone has of it, its name, and its information. A press on the name switches to it. */
export const ModuleListRow = withTheme(({ item, theme, ...handlers }: ModuleListRowProps) => {
  const { name, test, current, disabled, downloaded, haveDb } = item;
  if (!name) return null;
  const styles = getSingleApplicationStyles(theme);
  const counted = (label: string, handler: (option: DeploymentOption) => void) => () => {
    trackEvent({ action: 'Modules operation pressed', label });
    handler(item);
  };
  return (
    <View style={styles.row}>
      <IconButton
        iconSource={downloaded && haveDb ? 'reload1' : 'download-save1'}
        contentDescription={t('CodePush.DownloadModule', { name })}
        onPress={counted('Download', handlers.onDownload)}
        onLongPress={counted('Download long-press', handlers.onReinitialize)}
      />
      <TouchableOpacityDebounce
        style={[styles.name, disabled && styles.disabled]}
        accessibilityState={{ selected: current }}
        aria-current={current}
        onPress={counted('Switch module', handlers.onSwitch)}
      >
        <Text style={styles.nameText}>{test ? `${name}/TEST` : name}</Text>
        {current && <VantorIcon name="check1" size={24} style={styles.check} />}
      </TouchableOpacityDebounce>
      <IconButton
        iconSource="info1"
        contentDescription={t('CodePush.AppInfoDialogTitle', { name })}
        onPress={counted('Module info', handlers.onInfo)}
      />
    </View>
  );
});
