import { useState } from 'react';
import { DataWarehouseUnavailableError } from '../../../../components/DataWarehouseUnavailableError';
import { unavailableText } from '../../../frame/requests/unavailableText';

interface LoadFailureProps {
  /** What kept the data away when not given. */
  readonly text?: string;
  readonly height?: number;
  readonly loading?: number;
}

export function LoadFailure({ text, height, loading }: LoadFailureProps) {
  const isLoading = Boolean(loading);
  // The reason is the last try's own: the network may be back before somebody reads it.
  const [last, setLast] = useState(() => ({ isLoading, reason: unavailableText() }));
  if (last.isLoading !== isLoading) setLast({ isLoading, reason: unavailableText() });
  return <DataWarehouseUnavailableError height={height} loading={loading} customWarning={text ?? last.reason} />;
}
