import { useState } from 'react';
import type { Navigation } from '../../../../base/navigation';

/** A screen gets a new navigation whenever its parameters change. This one stays, so that nothing loads again. */
export const useSteadyNavigation = (navigation: Navigation): Navigation => useState(navigation)[0];
