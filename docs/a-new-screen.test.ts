import { resolve } from 'node:path';

// The page's own test, for the screen that it shows.
await import(resolve('application/capabilities/Rma/PickUps/PickUps.test.tsx'));
