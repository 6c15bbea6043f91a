import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useAppDispatch } from '../../../base/hooks';
import { trackEvent } from '../../../base/statistics';
import { t } from '../../../base/texts';
import { Text } from '../../../components/Text';
import type { ThemeName } from '../../../components/theme';
import { VantorPicker } from '../../../components/VantorPicker';
import { VantorSwitch } from '../../../components/VantorSwitch';
import { deviceInformation } from '../../../device/info';
import { updateSettings } from './actions';
import { type ShownOption, type ShownSection, valueLabel } from './schema';
import { getSettingsStyles } from './styles';

interface Themed {
  readonly theme: ThemeName;
}

export function SectionFrame({
  theme,
  title,
  children,
}: Themed & { readonly title: string; readonly children: ReactNode }) {
  const styles = getSettingsStyles(theme);
  return (
    <View style={styles.section}>
      <View style={styles.header}>
        <Text role="heading" aria-level={2} style={styles.headerText}>
          {t(title)}
        </Text>
      </View>
      {children}
    </View>
  );
}

function LabelOption({ theme, option }: Themed & { readonly option: ShownOption }) {
  const styles = getSettingsStyles(theme);
  const { label, value, valueFormatter } = option;
  const text = String(value ?? '');
  return (
    <View style={deviceInformation.isTablet ? styles.row : styles.stacked}>
      <Text style={styles.label}>{t(label)}</Text>
      <Text selectable style={styles.value}>
        {(text && valueFormatter?.(text)) || text || '-'}
      </Text>
    </View>
  );
}

function ChangeableOption({ theme, option }: Themed & { readonly option: ShownOption }) {
  const dispatch = useAppDispatch();
  const styles = getSettingsStyles(theme);
  const { label, type, value, options } = option;
  const change = (next: unknown) => {
    trackEvent({ action: 'Settings changed', label: t(label), value: String(next) });
    void dispatch(updateSettings(option, next));
  };
  return (
    <View style={styles.row}>
      <Text style={styles.label}>{t(label)}</Text>
      <View style={styles.control}>
        {type === 'switch' ? (
          <VantorSwitch
            theme={theme}
            accessibilityLabel={t(label)}
            value={Boolean(value)}
            action={() => change(!value)}
          />
        ) : (
          <VantorPicker
            theme={theme}
            contentDescription={t(label)}
            selectedValue={String(value)}
            selectedLabel={valueLabel(option, value)}
            onValueChange={change}
          >
            {options.map((each) => ({ key: String(each), value: each, label: valueLabel(option, each) }))}
          </VantorPicker>
        )}
      </View>
    </View>
  );
}

export const SettingsSection = ({ theme, section }: Themed & { readonly section: ShownSection }) => (
  <SectionFrame theme={theme} title={section.SectionName}>
    {section.Options.map((option) =>
      option.type === 'label' ? (
        <LabelOption key={option.path} theme={theme} option={option} />
      ) : (
        <ChangeableOption key={option.path} theme={theme} option={option} />
      ),
    )}
  </SectionFrame>
);
