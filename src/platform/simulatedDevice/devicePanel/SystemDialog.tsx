/*
 * Draws the prompt at the front of the queue as a modal dialog, either the question for access or
 * the picker of photos. The store subscription brings in the next prompt as soon as one is
 * answered, and without a prompt nothing is drawn. Both bodies answer through the function that
 * the prompt carries, which also takes it off the queue, so no code here closes the dialog.
 */
import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { buildSettings } from '@/platform/buildSettings';
import { systemPrompts } from '@/platform/simulatedDevice/browserLibrary';
import type { AccessAnswer } from '@/platform/simulatedDevice/DeviceLibrary';
import { PhotoGrid, toggled } from './PhotoGrid';
import { useDevice } from './useDevice';

const answers: readonly { readonly access: AccessAnswer; readonly label: string }[] = [
  { access: 'limited', label: 'Select photos…' },
  { access: 'all', label: 'Allow access to all photos' },
  { access: 'none', label: 'Don’t allow' },
];

/** One dialog is open at a time. */
const titleId = 'device-dialog-title';

function AccessQuestion({ onAnswer }: { readonly onAnswer: (access: AccessAnswer) => void }) {
  return (
    <>
      <h2 id={titleId}>“{buildSettings.extra.APP_NAME ?? 'This app'}” would like to access your photos</h2>
      <p>This stands in for the question that a phone’s system asks.</p>
      {answers.map(({ access, label }) => (
        <button key={access} type="button" className="device-answer" onClick={() => onAnswer(access)}>
          {label}
        </button>
      ))}
    </>
  );
}

interface PickerProps {
  readonly current: readonly string[];
  readonly onAnswer: (ids: readonly string[]) => void;
}

/**
 * Presses change only the local selection, which starts as a copy of the current ids. The asker
 * learns of them with “Done”, in one answer that holds the whole new list. The grid stays empty
 * until the device's photos are there.
 */
function AccessiblePhotosPicker({ current, onAnswer }: PickerProps) {
  const device = useDevice();
  const [selected, setSelected] = useState<ReadonlySet<string>>(() => new Set(current));
  return (
    <>
      <header>
        <h2 id={titleId}>Photos that the app may see</h2>
        <button type="button" className="device-main" onClick={() => onAnswer([...selected])}>
          Done
        </button>
      </header>
      <p>{selected.size ? `${selected.size} selected` : 'Select one or more photos.'}</p>
      <PhotoGrid
        photos={device?.photos ?? []}
        selected={selected}
        onPress={(id) => setSelected(toggled(selected, id))}
      />
    </>
  );
}

/** The questions of the “system”, one at a time, over everything else. */
export function SystemDialog() {
  const prompt = useSyncExternalStore(systemPrompts.subscribe, systemPrompts.getFirst);
  const dialog = useRef<HTMLDialogElement>(null);
  // Runs once the element is in the page. showModal lifts it above everything and makes the rest
  // of the page inert, which drawing it with an open attribute would not do.
  useEffect(() => {
    if (prompt) dialog.current?.showModal();
  }, [prompt]);
  if (!prompt) return null;
  const isPicker = prompt.kind === 'picker';
  // Cancelling is prevented, but a browser may still close the dialog when Escape is pressed
  // repeatedly. The close handler then opens it again, so that a waiting question cannot vanish
  // unanswered.
  return (
    <dialog
      key={prompt.kind}
      ref={dialog}
      aria-labelledby={titleId}
      className={isPicker ? 'device-dialog device-picker' : 'device-dialog'}
      // The picker can be left without an answer, and what was chosen before stays; the question cannot.
      onCancel={(event) => event.preventDefault()}
      onKeyDown={(event) => {
        // Leaving is an answer too: the ids that came with the prompt go back unchanged, and
        // presses made meanwhile are dropped. Without it the asker's promise would stay open.
        if (event.key === 'Escape' && isPicker) prompt.answer(prompt.current);
      }}
      onClose={(event) => event.currentTarget.showModal()}
    >
      {isPicker ? (
        <AccessiblePhotosPicker current={prompt.current} onAnswer={prompt.answer} />
      ) : (
        <AccessQuestion onAnswer={prompt.answer} />
      )}
    </dialog>
  );
}
