import { useState } from 'react';
import { DataWarehouseUnavailableError } from '../../../../components/DataWarehouseUnavailableError';
import { unavailableText } from '../../../frame/requests/unavailableText';

interface LoadFailureProps {
  /** Why there are no data. Without it, the reason is found out here. */
  readonly text?: string;
  readonly height?: number;
  readonly loading?: number;
}

export function LoadFailure({ text, height, loading }: LoadFailureProps) {
  const isLoading = Boolean(loading);
  // The reason belongs to the last try: when the user reads it, the network may be back.
  const [last, setLast] = useState(() => ({ isLoading, reason: unavailableText() }));
  if (last.isLoading !== isLoading) setLast({ isLoading, reason: unavailableText() });
  return <DataWarehouseUnavailableError height={height} loading={loading} customWarning={text ?? last.reason} />;
}
