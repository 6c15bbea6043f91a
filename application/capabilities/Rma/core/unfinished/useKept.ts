import { useEffect, useRef } from 'react';
import { closeForm, forgetForm, keepForm, storeForm } from './forms';

/** Keeps what is entered, under a name. Without one there is nothing to keep any more: it was saved, or taken back. */
export function useKept(form: string | undefined, content: object): void {
  const kept = useRef<string>(undefined);
  useEffect(() => {
    const before = kept.current;
    kept.current = form;
    if (form && form === before) keepForm(form, content);
    else if (form) void storeForm(form, content);
    if (before && before !== form) void forgetForm(before);
  }, [form, content]);
  useEffect(
    () => () => {
      if (kept.current) closeForm(kept.current);
    },
    [],
  );
}
