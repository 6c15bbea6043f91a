import { endStorage } from '../../device/disk/testing/storage';
import type { Row, SqlParameter } from '../../device/sqlite';
import type { Sandbox } from '../../sandbox/server';
import { signIn } from '../../sandbox/testing/signIn';

export const MODULES = ['000000000000000000000000', '5d0000000000000000000001'] as const;
const FIRST_PIN = 'pin-hash';

export interface Rma {
  readonly requestId: string;
  /** Only phones give one to the RMAs that they make, and to their lines. */
  readonly correlationId: string | null;
}

export interface Line extends Rma {
  readonly line: number;
  readonly lineCorrelationId: string | null;
}

/** Starts the app with what its last run left on the phone, and signs the user in. */
export async function startPhone(sandbox: Sandbox, signum: string, module: string) {
  vi.resetModules();
  const [
    { DataAccess },
    databases,
    { databaseApi },
    { Dispatcher },
    { synchronizeOnDemand },
    modules,
    { fetchSyncDataForDevice },
    { commonDataStateActions: session },
    { createStore },
    { keepOrder, orderedRow },
    { correctLine },
    { FORMS, settleDrafts, submitChange },
    { insertRow },
    { takeBackWish },
    { insertPickUpToLocalStorage },
    { writeRows },
  ] = await Promise.all([
    import('../../application/data/access'),
    import('../../application/data/databases'),
    import('../../application/data/download'),
    import('../../application/data/dispatcher'),
    import('../../application/data/dispatcher/synchronization'),
    import('../../application/data/modules'),
    import('../../application/data/syncPackages'),
    import('../../application/frame/session'),
    import('../session'),
    import('../../application/capabilities/Rma/createRma/sentOrder'),
    import('../../application/capabilities/Rma/RmaLineEdit/correction'),
    import('../../application/capabilities/Rma/core/submitChange'),
    import('../../application/capabilities/Rma/core/insertRow'),
    import('../../application/capabilities/Rma/core/takeBackWish'),
    import('../../application/capabilities/Rma/PickupRma/insertPickUp'),
    import('../../application/capabilities/Rma/core/writeRows'),
  ]);
  const { ErrorHandlerDescriptor } = Dispatcher;
  const store = createStore();
  let user = signum;
  let pin = FIRST_PIN;
  let isSignedIn = false;

  const read = <Shape = Row>(sql: string, ...parameters: SqlParameter[]) =>
    DataAccess.sql.fetchDataFromLocalStorage<Shape>(sql, parameters);

  const request = (moduleId: string) => databaseApi.requestDbInit(user, moduleId, pin);
  const download = (moduleId: string) => databaseApi.downloadDb(user, moduleId);
  const getDatabase = async (moduleId: string) => {
    await request(moduleId);
    await download(moduleId);
  };

  /** As at a real sign-in, the new user's tokens arrive before the app knows who they are. */
  async function signInAs(next: string): Promise<void> {
    isSignedIn = false;
    const { fetch, accessToken, refreshToken } = await signIn(sandbox.address, next);
    vi.stubGlobal('fetch', fetch);
    await store.dispatch(session.setAuthToken(accessToken, refreshToken));
    if ((await modules.countStoredApplications()) === 0) {
      await modules.saveApplications((await modules.fetchUserModules()) ?? []);
    }
    await databases.setActiveDb(next, pin);
    await settleDrafts(next);
    await store.dispatch(session.setLoggedUser({ signum: next, login: next }));
    store.dispatch(session.updatePin(pin));
    user = next;
    for (const moduleId of MODULES) {
      if (!(await databaseApi.checkDbExist(user, moduleId))) await getDatabase(moduleId);
    }
    isSignedIn = true;
  }

  const frameOf = async (id: string, formId: string, buttonId: string, content: object) =>
    ({
      formId,
      buttonId,
      created: new Date().toISOString(),
      mTransactionId: id,
      mCorrelationId: id,
      moduleInstanceId: await modules.getActiveModuleInstanceId(),
      content,
    }) as never;

  await modules.setActiveModuleId(module);
  await signInAs(signum);
  return {
    module,
    user: () => user,
    isSignedIn: () => isSignedIn,
    read,
    request,
    download,
    getDatabase,
    signInAs,
    signOut: async () => {
      isSignedIn = false;
      Dispatcher.stop(true);
      store.dispatch(session.resetAfterLogout());
      await databases.closeDatabases();
    },
    /** Deletes both users' databases and all that the server has carried out, as "Reinitialize" and a new set-up do. */
    async clearFor(next: string): Promise<void> {
      for (const owner of new Set([user, next])) {
        for (const moduleId of MODULES) await databaseApi.deleteDbIfExist(owner, moduleId);
      }
      await Dispatcher.eraseProcessed();
    },
    /** The app cannot read its old databases any more. */
    async choosePin(next: string): Promise<void> {
      pin = next;
      await databases.setActiveDb(user, pin);
      store.dispatch(session.updatePin(pin));
      for (const moduleId of MODULES) await getDatabase(moduleId);
    },
    send: () => synchronizeOnDemand(`${sandbox.address}/platform/dispatcher-api/api/dispatcher/`, 100),
    fetchPackages: () => fetchSyncDataForDevice(modules.getDeviceId(), user, pin),
    clearQueue: () => Dispatcher.clearQueue(true),
    countUnsent: () => Dispatcher.countUnsent(),
    statusOf: (mTransactionId: string) => Dispatcher.checkStatus({ mTransactionId }),

    async addContact(name: string): Promise<void> {
      const next = 'SELECT max(max(contact_sequence), 1000000000) + 1, ?, ? FROM contact';
      const newest = 'SELECT max(contact_sequence), ?, ? FROM contact';
      await writeRows([
        { sql: `INSERT INTO contact (contact_sequence, first_name, created_dttm) ${next}`, parameters: [name, name] },
        {
          sql: `INSERT INTO place_contact (contact_sequence, place_id, created_dttm) ${newest}`,
          parameters: [name, name],
        },
        ...databases.keepRowsOf(name),
      ]);
    },

    /** Orders an RMA; with `refused`, in place of that refused one. */
    async order(id: string, refused = ''): Promise<void> {
      const [line = '', contact] = ['aa', 'bb'].map((start) => id.replace(/^../, start));
      const number = `-${Number(id.slice(0, 8))}`;
      const frame = await frameOf(id, FORMS.CREATE, 'Save', {
        correlationId: id,
        placeId: 'SE10410',
        address: {},
        requestContact: { correlationId: contact },
        requestLines: [{ correlationId: line, partId: 'KRU10110/02', quantity: '1' }],
      });
      await submitChange({
        frame,
        descriptor: orderedRow,
        record: id,
        statements: [
          insertRow('request', { request_id: number, req_status: 'PENDING', user_def22: id }),
          insertRow('request_line', { request_id: number, request_line: 1, user_def22: line }),
          { sql: "UPDATE request SET req_status = 'DELETED' WHERE user_def22 = ?", parameters: [refused] },
          ...keepOrder(frame),
        ],
      });
      if (refused) await Dispatcher.forgetSettled();
    },

    /** Asks to change or cancel an RMA. */
    async wish(id: string, kind: 'Change' | 'Cancel', { requestId, correlationId }: Rma): Promise<void> {
      const content = { requestId: Number(requestId), correlationId: id };
      await submitChange({
        frame: await frameOf(id, FORMS.CHANGE_OR_CANCEL, `Request${kind}`, content),
        descriptor: new ErrorHandlerDescriptor('request', 'content.requestId', 'request_id', false, takeBackWish(id)),
        record: correlationId || requestId,
        statements: [
          insertRow('request_event', {
            request_id: requestId,
            sequence: -Date.now(),
            event_type: `W${kind.toUpperCase()}`,
            user_def22: id,
          }),
        ],
      });
    },

    async correct(id: string, of: Line, serialId: string): Promise<void> {
      const { requestId, correlationId, line: requestLine, lineCorrelationId } = of;
      const shown = <Value>(value: Value) => ({ label: '', value });
      const line = {
        CorrelationId: shown(lineCorrelationId),
        RequestId: shown(requestId),
        RequestLine: shown(requestLine),
      };
      const told = { correlationId: lineCorrelationId ?? '', requestId, requestLine };
      await submitChange({
        frame: await frameOf(id, FORMS.EDIT_LINE, 'Save', { ...told, serialIdFaultyPart: serialId, usablePart: true }),
        record: correlationId || requestId,
        ...correctLine({ line, serialId, usable: 'Y', correctedAt: new Date().toISOString() }),
      });
    },

    /** Orders the pick-up of some RMAs, with "x" in every field. */
    pickUp: (requestIds: readonly string[]) =>
      insertPickUpToLocalStorage(new Proxy({}, { get: () => ({ value: 'x' }) }) as never, requestIds),

    /** Cuts this run of the app off from storage and network, whatever it is still doing. */
    end(): void {
      endStorage();
      void store.dispatch(session.updateOfflineMode(true));
    },
  };
}

export type Phone = Awaited<ReturnType<typeof startPhone>>;
