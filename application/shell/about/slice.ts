import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { Logger } from '../../../base/log/Logger';
import { deviceInformation } from '../../../device/info';
import type { ActiveModule } from '../../data/modules/activeModule';
import { packageVersion } from '../../data/modules/codePush/packageVersion';

const logger = new Logger('AboutReducer');

/** The over-the-air package that runs. Every field is empty while the app runs the code that it was installed with. */
interface PackageFacts {
  readonly description: string;
  readonly number: string;
  /** The dates of its release and of its download, written as the user writes dates. */
  readonly time: string;
  readonly downloadTime: string;
}

export interface AboutState {
  readonly appVersion: string;
  readonly appBuild: string;
  readonly systemName: string;
  readonly systemVersion: string;
  readonly deviceId: string;
  readonly applicationName: string;
  readonly moduleDescription: string;
  readonly codePushPackage: PackageFacts;
}

interface RunningCode {
  readonly name: string;
  readonly pkg?: ActiveModule['codePushPkg'];
  readonly module?: Pick<ActiveModule['activeModule'], 'name' | 'description'>;
}

function dateText(milliseconds: unknown): string {
  if (!milliseconds) return '';
  const date = new Date(Number(milliseconds));
  if (!Number.isNaN(date.getTime())) return date.toLocaleDateString();
  logger.error(`Not a time: ${milliseconds}`);
  return '';
}

const NO_PACKAGE: PackageFacts = { description: '', number: '', time: '', downloadTime: '' };

const initialState = (): AboutState => ({
  appVersion: deviceInformation.appVersion,
  appBuild: deviceInformation.appBuild,
  systemName: deviceInformation.systemName,
  systemVersion: deviceInformation.systemVersion,
  deviceId: deviceInformation.deviceId(),
  applicationName: '',
  moduleDescription: '',
  codePushPackage: NO_PACKAGE,
});

export const aboutSlice = createSlice({
  name: 'aboutPage',
  initialState,
  reducers: {
    LOAD_CODE_PUSH_INFO: (state, { payload: { name, pkg, module } }: PayloadAction<RunningCode>) => ({
      ...state,
      applicationName: name,
      moduleDescription: module?.description ?? '',
      codePushPackage: pkg
        ? {
            description: pkg.description ?? '',
            number: packageVersion(pkg.appVersion || state.appVersion, pkg.label),
            time: dateText(pkg.binaryModifiedTime),
            downloadTime: dateText(pkg.binaryDownloadTime),
          }
        : NO_PACKAGE,
    }),
  },
});
