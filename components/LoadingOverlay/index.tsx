import { LoadingModal } from './LoadingModal';

export { LoadingModal } from './LoadingModal';

export interface LoadingOverlayProps {
  /** The number of running requests, or whether there are any. */
  readonly loading?: number | boolean;
  readonly infoText?: string;
}

export const LoadingOverlay = ({ loading, infoText }: LoadingOverlayProps) =>
  Number(loading) > 0 ? <LoadingModal infoText={infoText} /> : null;
