const list = (tag: 'ol' | 'ul', items: readonly string[]) =>
  `<${tag}>${items.map((item) => `<li>${item}</li>`).join('')}</${tag}>`;

const section = (title: string, body: string) => `<h2>${title}</h2>${body}`;

const everyDay = section(
  'Every day',
  `<p>The app signs you in by itself while your last session is still good. Otherwise press <b>Sign In</b> again.
  Log out in the menu when somebody else is to use the phone.</p>`,
);

const withoutNetwork = section(
  'Without network',
  list('ul', [
    'The screen says <b>You are in offline mode</b>. Type your PIN and press <b>Sign In</b>.',
    'Only the person who signed in last on this phone can do so, and only after the first set-up.',
    'What you enter is kept on the phone and sent once you are signed in online again.',
  ]),
);

const troubles = (account: string) =>
  section(
    'When it does not work',
    `<dl>
      <dt>Authentication cancelled</dt>
      <dd>The sign-in page was closed before it was done. Press <b>Sign In</b> and finish it.</dd>
      <dt>Network connection error</dt>
      <dd>Check that the phone can open a web page. Some guest networks want you to accept their terms first.</dd>
      <dt>Invalid SIGNUM or PIN</dt>
      <dd>The PIN is wrong. Nobody can look it up. To choose a new one, sign in online and press <b>Reinitialize</b> in Settings.</dd>
      <dt>This application was initialized for a different user</dt>
      <dd>Sign in as that user, or press <b>Reinitialize</b>. That removes the other user's data from the phone.</dd>
      <dt>User Profile does not contain this device</dt>
      <dd>The phone was set up for somebody else, or removed from your profile. Press <b>Reinitialize</b>.</dd>
      <dt>The second factor does not arrive, or your phone is new</dt>
      <dd>${account}</dd>
    </dl>
    <p>Still stuck? Press <b>Having trouble signing in?</b> in the app: it has the numbers of the support, which is
    there day and night. <b>Send report</b> gives them the details.</p>`,
  );

const firstTime = (signIn: string) =>
  section(
    'The first time on a phone',
    list('ol', [
      'Open the app while you are online, and press <b>Sign In</b>.',
      signIn,
      'Confirm the sign-in with your second factor. The browser then returns to the app.',
      'Choose a PIN of at least four digits. You will need it wherever there is no network.',
      'Wait while the app prepares your data. Keep it open and stay online.',
    ]),
  );

export const guides = [
  {
    name: 'External_user',
    audience: 'customers and users outside Tolvane',
    body: [
      section(
        'Before you start',
        list('ul', [
          'You need an extranet account. Your contact at Tolvane orders it; the invitation comes by e-mail.',
          'Enrol your second factor, such as an authenticator app, as the invitation tells you.',
        ]),
      ),
      firstTime('Enter the e-mail address to which the invitation came, and your extranet password.'),
      everyDay,
      withoutNetwork,
      troubles('Ask the extranet support to reset your multi-factor authentication, then enrol again.'),
    ].join(''),
  },
  {
    name: 'Internal_user',
    audience: 'Tolvane users',
    body: [
      section(
        'Before you start',
        list('ul', [
          'You need your Tolvane account and the access groups of your work. Your manager approves them.',
          'Your second factor must be enrolled. The one that you use for your e-mail will do.',
        ]),
      ),
      firstTime('Enter your Tolvane e-mail address and the password with which you sign in to your computer.'),
      everyDay,
      withoutNetwork,
      troubles('Enrol again from your computer on the company network, or ask the IT service desk for a reset.'),
    ].join(''),
  },
];
