// On phones the fonts are installed with the app; see the plugins in `app.config.ts`.
export {};
