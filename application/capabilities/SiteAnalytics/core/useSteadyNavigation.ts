import { useState } from 'react';
import type { Navigation } from '../../../../base/navigation';

/** A screen gets another navigation with each change of its parameters. This one stays, so that nothing is loaded anew. */
export const useSteadyNavigation = (navigation: Navigation): Navigation => useState(navigation)[0];
