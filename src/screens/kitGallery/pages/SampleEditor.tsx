import { type ReactNode, useState } from 'react';
import type { EditorStore } from '@/editor/store/EditorStore';
import type { RootStore } from '@/stores/RootStore';
import { RootStoreProvider, useStores } from '@/stores/useStores';

interface SampleEditorProps {
  editorStore: EditorStore;
  children: ReactNode;
}

/** What is inside sees this editor in place of the app's, and all other stores as they are. */
export function SampleEditor({ editorStore, children }: SampleEditorProps) {
  const stores = useStores();
  const [inside] = useState(() => Object.create(stores, { editorStore: { value: editorStore } }) as RootStore);
  return <RootStoreProvider value={inside}>{children}</RootStoreProvider>;
}
