import { useEffect, useRef } from 'react';
import { closeForm, forgetForm, storeForm, storeFormSoon } from './forms';

/** Keeps what is entered, under this name. Without a name it deletes what was kept: the user has saved or undone it. */
export function useKept(form: string | undefined, content: object): void {
  const kept = useRef<string>(undefined);
  useEffect(() => {
    const before = kept.current;
    kept.current = form;
    if (form && form === before) storeFormSoon(form, content);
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
