import { useAppSelector } from '../../../base/hooks';
import { t } from '../../../base/texts';
import { Text } from '../../../components/Text';
import { type ThemeName, withTheme } from '../../../components/theme';
import { getAppVersionViewStyle } from './styles';

/** Shows which code runs. Support asks for that first. */
export const AppVersionView = withTheme(({ theme }: { readonly theme: ThemeName }) => {
  const { moduleName, moduleVersion, buildNumber } = useAppSelector((state) => state.commonDataState.currentModuleInfo);
  return (
    <Text style={getAppVersionViewStyle(theme).text}>
      {moduleVersion
        ? `${moduleVersion} (${buildNumber}) ${moduleName} \n ${t('Login.Copyright')} `
        : `${t('Login.loadingAppVersion')}...`}
    </Text>
  );
});
