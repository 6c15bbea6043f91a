export { activeModuleRemovedPrompt } from './activeModuleRemovedPrompt';
export { setUpSessionStatistics } from './sessionStatistics';
