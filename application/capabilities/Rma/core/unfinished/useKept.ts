import { useEffect, useRef, useState } from 'react';
import { signedInUserId } from '../../../../frame/session/signedInUser';
import { closeForm, forgetForm, storeForm, storeFormSoon } from './forms';

/** Keeps what is entered, under this name. It is deleted when nothing is entered any more: the user has undone it. */
export function useKept(form: string, isEntered: boolean, content: object): void {
  const kept = useRef<string>(undefined);
  const [user] = useState(signedInUserId);
  useEffect(() => {
    // A sign-out has emptied the form, not its user.
    if (signedInUserId() !== user) return;
    const isKept = form === kept.current;
    kept.current = isEntered ? form : undefined;
    if (isEntered && isKept) storeFormSoon(form, content);
    else if (isEntered) void storeForm(form, content);
    else if (isKept) void forgetForm(form);
  }, [user, form, isEntered, content]);
  useEffect(
    () => () => {
      if (kept.current) closeForm(kept.current);
    },
    [],
  );
}
