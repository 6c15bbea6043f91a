// On phones the files are part of the installed app, see the plugins in `app.config.ts`.
export {};
