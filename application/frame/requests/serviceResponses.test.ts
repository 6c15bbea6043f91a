import { type Answer, unavailableResponse } from './answer';
import { buildQueryString, catchResponseError } from './httpTexts';
import { ProduceServiceResponse } from './ProduceServiceResponse';
import { ServiceError, ServiceResponse } from './ServiceResponse';

const answer = (status: number, body: string, mark: string | undefined = 'true', statusText = '') =>
  new Response(body, { status, statusText, headers: mark ? { 'vantor-authenticated': mark } : {} });

const unreadable = (status: number) => {
  const broken = answer(status, '');
  broken.text = () => Promise.reject(new Error('aborted'));
  return broken;
};

const withoutSession: Answer = { ...unavailableResponse('url', 401), session: 'over' };

test.each([
  ['a success', answer(201, '{"id":1}'), { ok: true, payload: { id: 1 }, statusCode: 201 }],
  ['a success without the mark', answer(200, '{}', ''), { ok: false, error: [401, '401 Unauthorized.'] }],
  ['a success with another mark', answer(200, '{}', 'True'), { ok: false, error: [401, '401 Unauthorized.'] }],
  ['an outage before the platform', answer(502, '<html>', ''), { ok: false, error: [502, '502 Bad Gateway.'] }],
  ['too many requests before it', answer(429, '<html>', ''), { ok: false, error: [429, undefined] }],
  ['an answer made up offline', unavailableResponse('url'), { ok: false, error: [401, 'Network connection error.'] }],
  ['a call without a session', withoutSession, { ok: false, error: [401, 'Log in required'] }],
  ['an error with a Message', answer(500, '{"Message":"Late","message":"x"}'), { ok: false, error: [500, 'Late'] }],
  ['an error with a message', answer(500, '{"message":"Late"}'), { ok: false, error: [500, 'Late'] }],
  ['an error in quotes', answer(500, '"Late"'), { ok: false, error: [500, 'Late'] }],
  ['an error without words', answer(500, '{"code":7}'), { ok: false, error: [500, undefined] }],
  ['an error whose message is no text', answer(500, '{"message":{"code":7}}'), { ok: false, error: [500, undefined] }],
  ['an error that is nothing', answer(500, 'null'), { ok: false, error: [500, undefined] }],
  ['an error in plain text', answer(404, 'Gone'), { ok: false, error: [404, 'Gone'] }],
  ['an error with a page', answer(500, '<h1>Sorry</h1>'), { ok: false, error: [500, undefined] }],
  ['an error without a body', answer(502, ''), { ok: false, error: [502, '502 Bad Gateway.'] }],
  ['an unreadable error', unreadable(503), { ok: false, error: [503, '503 Service Unavailable.'] }],
  ['an unreadable error without a text', unreadable(418), { ok: false, error: [418, undefined] }],
])('%s as its callers see it', async (_, given, { error, ...expected }: { ok: boolean; error?: unknown[] }) => {
  const { ok, payload, statusCode, error: failure } = await ProduceServiceResponse(given);

  expect({ ok, payload, statusCode }).toMatchObject(error ? { ...expected, statusCode: error[0] } : expected);
  expect(failure && [failure.status, failure.message]).toEqual(error);
});

test('reading a success that is not JSON fails', async () => {
  await expect(ProduceServiceResponse(answer(200, '<html>'))).rejects.toThrow(SyntaxError);
  expect(await ProduceServiceResponse(answer(200, ''), true)).toMatchObject({ ok: true, payload: undefined });
});

test('the status is that of the error, when it has one', () => {
  const withError = (status?: number) => new ServiceResponse(false, undefined, new ServiceError(status, 'x'), 500);

  expect([withError().statusCode, withError(404).statusCode]).toEqual([500, 404]);
  expect(String(withError(404))).toBe('{"ok":false,"error":{"status":404,"message":"x"},"statusCode":404}');
});

test.each([
  [answer(500, '{"Code":7,"Message":"Late"}'), 'HTTP 7 Late'],
  [answer(500, '{"Code":7}'), 'HTTP 7 '],
  [answer(500, '<h1>Late</h1>'), 'HTTP 500 <h1>Late</h1>'],
  [unavailableResponse('url'), 'HTTP 404 Connection unavailable'],
])('a failed answer becomes an error that can be shown', async (given, message) => {
  await expect(catchResponseError(given)).rejects.toThrow(new Error(message));
});

test('a value cannot break out of its field', () => {
  expect(buildQueryString({ 'a b': 'c&d=e/é', f: "-_.!~*'()" })).toBe("a%20b=c%26d%3De%2F%C3%A9&f=-_.!~*'()");
});
