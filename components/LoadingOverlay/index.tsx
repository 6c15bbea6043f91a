import { LoadingModal } from './LoadingModal';

export { LoadingModal } from './LoadingModal';

export interface LoadingOverlayProps {
  /** How many requests are under way, or whether any is. */
  readonly loading?: number | boolean;
  readonly infoText?: string;
}

/** Covers the screen while it loads. */
export const LoadingOverlay = ({ loading, infoText }: LoadingOverlayProps) =>
  Number(loading) > 0 ? <LoadingModal infoText={infoText} /> : null;
