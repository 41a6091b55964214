import { useState, type SubmitEvent } from 'react';
import type { FormProps } from './Form';

/** Password managers fill, submit and remember only what stands in a real form and is really submitted. */
export function Form({ onSubmit, children, gap, isFilling = false }: FormProps) {
  const [form, setForm] = useState<HTMLFormElement | null>(null);
  const handleSubmit = (event: SubmitEvent) => {
    event.preventDefault();
    onSubmit();
  };
  return (
    <form
      ref={setForm}
      // The messages of the app stand beside the fields.
      noValidate
      onSubmit={handleSubmit}
      style={{ display: 'flex', flexDirection: 'column', gap, flexGrow: Number(isFilling) }}
    >
      {children(() => form?.requestSubmit())}
      <input type="submit" hidden />
    </form>
  );
}
