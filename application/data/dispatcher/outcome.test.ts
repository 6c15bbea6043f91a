import { outcomeOf } from './outcome';

test.each([
  { answer: 'taken', ok: true, status: 200, isAuthenticated: true, becomes: 'processed' },
  { answer: 'refused', ok: false, status: 400, isAuthenticated: true, becomes: 'error' },
  { answer: 'refused by a fault of the platform', ok: false, status: 500, isAuthenticated: true, becomes: 'error' },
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
