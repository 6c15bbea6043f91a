import { html } from 'hono/html';

/** The layout of the sandbox's own pages. */
export const page = (title: string, body: ReturnType<typeof html>) => html`<!doctype html>
  <html lang="en">
    <head>
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width, initial-scale=1" />
      <title>${title}</title>
      <style>
        :root { color-scheme: light dark; font: 16px/1.5 system-ui, sans-serif; }
        body { margin: 0; min-height: 100vh; display: grid; place-items: center; background: light-dark(#eef1f5, #10151c); }
        main { box-sizing: border-box; width: min(26rem, 100vw); padding: 2rem 1.5rem; border-radius: 1rem;
          background: light-dark(#fff, #1a222d); box-shadow: 0 1rem 3rem #0002; }
        h1 { margin: 0 0 .25rem; font-size: 1.4rem; }
        h2 { margin: 2rem 0 .5rem; font-size: 1.1rem; }
        p { margin: 0 0 1.25rem; color: light-dark(#5b6675, #9aa7b8); }
        button, .button, select, input, textarea { box-sizing: border-box; display: block; width: 100%; margin: 0 0 .75rem; padding: .75rem 1rem;
          border: 1px solid light-dark(#d5dbe3, #33404f); border-radius: .6rem; background: none; color: inherit;
          font: inherit; text-align: left; text-decoration: none; cursor: pointer; }
        :is(button, .button, select, input, textarea):is(:hover, :focus-visible) { border-color: #1174e6; outline: none; }
        button small { display: block; color: light-dark(#5b6675, #9aa7b8); }
        pre, output { display: block; white-space: pre-wrap; overflow-wrap: anywhere; }
        details { border-top: 1px solid light-dark(#d5dbe3, #33404f); }
        summary { padding: .6rem 0; cursor: pointer; }
        details form { padding: .25rem 0 1rem; }
        button.plain { border-color: transparent; text-align: center; margin: 0; }
      </style>
    </head>
    <body><main>${body}</main></body>
  </html>`;
