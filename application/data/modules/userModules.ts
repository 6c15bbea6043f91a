import { config } from '../../../base/config';
import { Logger } from '../../../base/log/Logger';
import { t } from '../../../base/texts';
import { doWhenOnline } from '../../../base/utils/CallbackUtil';
import { codeUpdates } from '../../../device/codeUpdates';
import { type Asker, Request } from '../../frame/requests/Request';
import { type AvailableApplication, applicationConstants } from './applicationConstants';
import { phonePlatform } from './phonePlatform';

const logger = new Logger('ModuleService');

const DEFAULT_MODULE_AUTHOR = process.env.EXPO_PUBLIC_DEFAULT_MODULE_AUTHOR || 'SYSTEM';
const DEFAULT_MODULE_TIME = '2017-11-09T14:00:00.884Z';

export function getDefaultApplication(): AvailableApplication {
  const name = t('CodePush.DefaultApp');
  return {
    id: applicationConstants.DEFAULT_APPLICATION_ID,
    name,
    description: name,
    suffix: '',
    createdBy: DEFAULT_MODULE_AUTHOR,
    modifiedBy: DEFAULT_MODULE_AUTHOR,
    createdDttm: DEFAULT_MODULE_TIME,
    modifiedDttm: DEFAULT_MODULE_TIME,
    deployments: [
      {
        name,
        key: codeUpdates.defaultDeploymentKey,
        OS: phonePlatform(),
        test: false,
        default: true,
        downloaded: true,
      },
    ],
  };
}

export interface ModuleServiceAnswer {
  readonly ok: boolean;
  readonly error?: string;
  readonly modules?: readonly AvailableApplication[];
}

/** Rejects when the module manager refuses, with an answer of the same form and its text in `error` and `message`. */
export async function ModuleService(askedBy?: Asker): Promise<ModuleServiceAnswer> {
  const answer = await Request({ url: `${config.MODULE_MANAGER_API_URL}/userModules`, askedBy });
  if (answer.ok) return { ok: true, error: undefined, modules: await answer.json() };
  logger.debug(`Module assignment API responded with ${answer.status}`);
  const text = await answer.text();
  throw Object.assign(new Error(text), { ok: false, error: text, modules: undefined });
}

async function grantedModules(askedBy?: Asker) {
  const { modules } = await ModuleService(askedBy);
  // Anything but a list must not pass for "no modules": their databases would be removed.
  if (!Array.isArray(modules)) throw new Error('The module manager answered no list of modules');
  return modules as readonly AvailableApplication[];
}

function withOwnDeployments(module: AvailableApplication): AvailableApplication {
  const platform = phonePlatform();
  return { ...module, deployments: (module.deployments ?? []).filter(({ OS, key }) => OS === platform && key) };
}

/** The default module and those that the user may use; nothing at all when the app is offline. */
export const fetchUserModules = (askedBy?: Asker): Promise<AvailableApplication[] | undefined> =>
  doWhenOnline(async () => {
    const granted = await grantedModules(askedBy);
    return [getDefaultApplication(), ...granted].map(withOwnDeployments);
  });
