import { useEffect, useId } from 'react';
import { useAppDispatch } from '../../../../base/hooks';
import { listSync } from './listSync';

/** Keeps an open list in step with the server. Answers the user's reload, which goes on even if the list closes. */
export function useListSync(): () => void {
  const dispatch = useAppDispatch();
  const key = useId();
  useEffect(() => {
    listSync.registerListener(key);
    return () => listSync.unregisterListener(key);
  }, [key]);
  return () => void dispatch(listSync.fetchAllData());
}
