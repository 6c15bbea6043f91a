import { useEffect, useRef } from 'react';
import { askUser } from '../../../../../components/ModalWindow/askUser';
import { windowsClosed } from '../../../../../components/ModalWindow/windowsClosed';
import { findForm, forgetForm } from './forms';
import { useKept } from './useKept';

interface Unfinished<Inputs> {
  /** The name under which the form is kept. It also says what the form is about. */
  readonly form: string;
  readonly inputs: Inputs;
  /** The user has entered something. */
  readonly isBegun: boolean;
  readonly goOn: (inputs: Inputs) => void;
}

/** Keeps what is entered, in case the user leaves the form or the app is killed. The form offers it the next time. */
export function useUnfinished<Inputs extends object>({ form, inputs, isBegun, goOn }: Unfinished<Inputs>): void {
  const now = useRef({ isBegun, goOn });
  useEffect(() => {
    now.current = { isBegun, goOn };
  });

  useEffect(() => {
    let isOpen = true;
    const offer = async () => {
      const kept = await findForm<Inputs>(form);
      if (!kept) return;
      await windowsClosed();
      if (!isOpen) return;
      const ask = (): void =>
        askUser({
          title: 'UnfinishedForm.Title',
          content: 'UnfinishedForm.Text',
          onYes: () => isOpen && now.current.goOn(kept),
          onNo: () => {
            // If the user has entered something before the question came, this has already replaced it.
            if (!now.current.isBegun) void forgetForm(form);
          },
          // The next letter would replace what is kept.
          onLeave: () => isOpen && ask(),
        });
      ask();
    };
    offer().catch(() => {});
    return () => {
      isOpen = false;
    };
  }, [form]);

  useKept(form, isBegun, inputs);
}
