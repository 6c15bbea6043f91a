import { SettingsService } from '../../../base/settings';
import { t } from '../../../base/texts';
import { formatDateTime } from '../../frame/dates/DateTimeFormatter';

export interface SettingsOption {
  readonly label: string;
  /** The path of the setting. The choices of a picker are at the same path with "Options" added. */
  readonly path: string;
  readonly optionsPath?: string;
  readonly type: 'label' | 'switch' | 'picker';
  readonly valueFormatter?: (value: string) => string;
}

interface SectionOf<Option> {
  readonly SectionName: string;
  readonly Options: readonly Option[];
}

/** A setting with its current value and its choices. */
export interface ShownOption extends SettingsOption {
  readonly value: unknown;
  readonly options: readonly unknown[];
}

export type ShownSection = SectionOf<ShownOption>;

type Option = readonly [name: string, path: string, type: SettingsOption['type'], format?: (value: string) => string];

const section = (word: string, ...options: readonly Option[]): SectionOf<SettingsOption> => ({
  SectionName: `SettingsView.Sections.${word}.SectionName`,
  Options: options.map(([name, path, type, valueFormatter]) => ({
    label: `SettingsView.Sections.${word}.${name}`,
    path,
    ...(type === 'picker' && { optionsPath: `${path}Options` }),
    type,
    valueFormatter,
  })),
});

const SETTINGS_PRESENTER_SCHEMA = [
  section(
    'UserInfo',
    ['Name', 'userInfo.name', 'label'],
    ['Email', 'userInfo.email', 'label'],
    ['Signum', 'userInfo.signum', 'label'],
    ['LastInitDate', 'userInfo.lastInitDate', 'label', formatDateTime],
    ['LastLogInDate', 'userInfo.lastLogInDate', 'label', formatDateTime],
  ),
  section('Preferences', ['DarkTheme', 'preferences.darkTheme', 'switch']),
  section(
    'Synchronization',
    ['EnableSynchronization', 'synchronization.enableSynchronization', 'switch'],
    ['LimitDataUsageOn', 'synchronization.limitDataUsageOn', 'picker'],
  ),
  section('Notifications', ['EnableNotifications', 'notifications.enableNotifications', 'switch']),
  section('Modules', ['ShowDisabledModules', 'modules.showDisabledModules', 'switch']),
  section(
    'Diagnostics',
    ['DebugMode', 'diagnostics.debugMode', 'switch'],
    ['LogsLevel', 'diagnostics.logsLevel', 'picker'],
  ),
  section('SiteAnalytics', ['EnableSwipeGestureInReports', 'siteAnalytics.enableSwipeGestureInReports', 'switch']),
];

/** All sections with their current values. */
export const readPresenter = (): readonly ShownSection[] =>
  SETTINGS_PRESENTER_SCHEMA.map(({ SectionName, Options }) => ({
    SectionName,
    Options: Options.map((option) => ({
      ...option,
      value: SettingsService.getSettingsValue(option.path),
      options: option.optionsPath ? SettingsService.getSettingsValue(option.optionsPath) : [],
    })),
  }));

/** The text that stands for a value of a picker. */
export const valueLabel = ({ label }: SettingsOption, value: unknown): string => t(`${label}/${value}`);
