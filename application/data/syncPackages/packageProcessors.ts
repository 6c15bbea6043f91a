import { Logger } from '../../../base/log/Logger';
import type { DeviceAnswer } from './atomicQueryService';

const logger = new Logger('DatabaseSyncDataSynchronizer');

/** Sees every answer of the sync-package service, whatever becomes of its packages. */
export class PackageProcessor {
  process(_answer: DeviceAnswer): void {}
  /** Called when no more answers come for now. */
  syncFinish(): void {}
}

const processors = new Set<PackageProcessor>();

export const registerPackageProcessor = (processor: PackageProcessor): void => {
  processors.add(processor);
};
export const removePackageProcessor = (processor: PackageProcessor): void => {
  processors.delete(processor);
};
export const isPackageProcessorRegistered = (processor: PackageProcessor): boolean => processors.has(processor);

function tellAll(tell: (processor: PackageProcessor) => void): void {
  for (const processor of processors) {
    try {
      tell(processor);
    } catch (error) {
      logger.error(error);
    }
  }
}

export const runProcessors = (answer: DeviceAnswer): void => tellAll((processor) => processor.process(answer));
export const finishProcessors = (): void => tellAll((processor) => processor.syncFinish());
