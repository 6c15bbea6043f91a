import { config } from '../../../base/config';
import type { HttpInit } from '../../../device/http';
import { newUuid } from '../../../device/random';
import { signedInUser } from '../session/signedInUser';

export interface RequestParams extends Omit<HttpInit, 'headers'> {
  readonly headers?: Readonly<Record<string, string>>;
}

export const authorizedParams = (params: RequestParams | undefined, headerName: string, token: string) => ({
  ...params,
  credentials: 'include' as const,
  headers: {
    ...params?.headers,
    [headerName]: `Bearer ${token}`,
    'vantor-origin': 'mobile',
    transactionId: newUuid(),
  },
});

/** For the few callers that do not use `Request`, such as the download of a document. */
export const addAuthorizationHeaders = (params?: RequestParams) =>
  authorizedParams(params, config.VANTOR_AUTHORIZATION_HEADER, signedInUser()?.identityToken ?? '');
