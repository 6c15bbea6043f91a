import { messageOf } from './DispatcherErrorHandler';
import { outcomeOf } from './outcome';

test.each([
  { answer: 'taken', ok: true, status: 200, isAuthenticated: true, becomes: 'processed' },
  { answer: 'refused', ok: false, status: 400, isAuthenticated: true, becomes: 'error' },
  { answer: 'refused by a fault of the platform', ok: false, status: 500, isAuthenticated: true, becomes: 'error' },
  ...[429, 502, 503, 504].map((status) => ({
    answer: `met by a busy server's ${status}`,
    ok: false,
    status,
    isAuthenticated: true,
    becomes: 'retry',
  })),
  { answer: 'turned away with an expired token', ok: false, status: 401, isAuthenticated: true, becomes: 'retry' },
  {
    answer: 'refused to a new token too',
    ok: false,
    status: 401,
    isAuthenticated: true,
    isTokenNew: true,
    becomes: 'error',
  },
  {
    answer: 'met with a new token by the gateway',
    ok: false,
    status: 401,
    isAuthenticated: false,
    isTokenNew: true,
    becomes: 'retry',
  },
  { answer: "met by the gateway's sign-in page", ok: true, status: 200, isAuthenticated: false, becomes: 'retry' },
  { answer: 'lost', ok: false, status: 418, isAuthenticated: false, becomes: 'retry' },
])('an operation that is $answer becomes "$becomes"', ({ becomes, ...answer }) => {
  expect(outcomeOf({ isTokenNew: false, ...answer })).toBe(becomes);
});

test.each([
  ['The site is unknown', '', 'The site is unknown'],
  ['Bad Request', '"The site is unknown"', 'The site is unknown'],
  ['Bad Request', 'The site is unknown', 'The site is unknown'],
  ['bad request', '{"Message":"The site is unknown"}', 'The site is unknown'],
  ['The site is unknown', '{"message":"An error has occurred."}', 'The site is unknown'],
  ['Bad Request', '{"code":7}', 'Bad Request'],
  ['Bad Request', '<h1>Sorry</h1>', 'Bad Request'],
  ['', '{"code":7}', '{"code":7}'],
  ['', '', 'Unknown error, response status is 400'],
])('a refusal with the words "%s" and the body %s reads "%s"', async (statusText, body, message) => {
  expect(await messageOf(new Response(body, { status: 400, statusText }))).toBe(message);
});
