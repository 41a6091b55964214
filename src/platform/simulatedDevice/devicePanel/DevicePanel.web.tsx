import './devicePanel.css';
import { useCallback, useEffect, useState, useSyncExternalStore } from 'react';
import { browserAppState } from '@/platform/appState/BrowserAppState';
import { AccessSettings } from './AccessSettings';
import { deviceActions } from './deviceActions';
import { DevicePhotos } from './DevicePhotos';
import { SystemDialog } from './SystemDialog';
import { useAddFiles } from './useAddFiles';
import { useDevice } from './useDevice';
import { useFileChooser } from './useFileChooser';

const pages = { photos: 'Photos', settings: 'App access' } as const;
type Page = keyof typeof pages;

/** How long a notice stays once nothing new is told. Milliseconds. */
const noticeTime = 8000;

/** Where the panel has room beside the app; else it lies over it. */
const wideWindow = window.matchMedia('(min-width: 1100px)');

function followWidth(listener: () => void): () => void {
  wideWindow.addEventListener('change', listener);
  return () => wideWindow.removeEventListener('change', listener);
}

function usePressOutside(isWatching: boolean, onPress: () => void): void {
  useEffect(() => {
    if (!isWatching) return undefined;
    const listener = ({ target }: PointerEvent) => {
      if (target instanceof Element && !target.closest('.device-panel, .device-dialog')) onPress();
    };
    window.addEventListener('pointerdown', listener);
    return () => window.removeEventListener('pointerdown', listener);
  }, [isWatching, onPress]);
}

/**
 * The parts of a phone that a browser lacks: its photo app, its settings of the app and the system's questions.
 * They belong to the device and not to the app, and stand outside the app's frame.
 */
export function DevicePanel() {
  const device = useDevice();
  const isRoomy = useSyncExternalStore(followWidth, () => wideWindow.matches);
  /** Beside the app it is open from the start, over it only when somebody wants it. */
  const [isOpenBeside, setIsOpenBeside] = useState(true);
  const [isOpenOver, setIsOpenOver] = useState(false);
  const setIsOpen = isRoomy ? setIsOpenBeside : setIsOpenOver;
  if (isRoomy && isOpenOver) setIsOpenOver(false);
  const [page, setPage] = useState<Page>('photos');
  /** The app sent the person here and waits for the return. */
  const [isAppWaiting, setIsAppWaiting] = useState(false);
  const isOpen = isAppWaiting || (isRoomy ? isOpenBeside : isOpenOver);
  const [notice, setNotice] = useState('');
  const { addFiles, isDropping } = useAddFiles(setNotice);
  const { input, ...chooser } = useFileChooser(addFiles);

  useEffect(() => {
    window.device = deviceActions;
    const subscription = browserAppState.onOpenSettings(() => {
      setPage('settings');
      setIsAppWaiting(true);
    });
    return () => subscription.remove();
  }, []);

  useEffect(() => {
    const timer = setTimeout(() => setNotice(''), noticeTime);
    return () => clearTimeout(timer);
  }, [notice]);

  const close = useCallback(() => {
    if (!isAppWaiting) setIsOpen(false);
    setPage('photos');
    setIsAppWaiting(false);
    // Access may have changed, and the app looks for that when it returns to the foreground.
    browserAppState.returnToApp();
  }, [isAppWaiting, setIsOpen]);
  usePressOutside(isOpen && (isAppWaiting || !isRoomy), close);

  return (
    <>
      {isOpen ? (
        <aside className="device-panel" aria-label="Device">
          <header>
            <h1>Device</h1>
            <button type="button" className="device-close" onClick={close}>
              {isAppWaiting ? 'Back to the app' : 'Close'}
            </button>
          </header>
          <p>
            {window.isSecureContext
              ? 'Stands in for the phone: its photos, and what the app may see of them.'
              : 'Browsers allow photos here only at “localhost” or over HTTPS.'}
          </p>
          <nav>
            {Object.entries(pages).map(([key, title]) => (
              <button key={key} type="button" aria-pressed={key === page} onClick={() => setPage(key as Page)}>
                {title}
              </button>
            ))}
          </nav>
          {device && page === 'photos' && <DevicePhotos photos={device.photos} {...chooser} report={setNotice} />}
          {device && page === 'settings' && <AccessSettings settings={device.settings} />}
          <output>{notice}</output>
        </aside>
      ) : (
        <button
          type="button"
          className="device-handle"
          aria-label="Open the device panel"
          onClick={() => setIsOpen(true)}
        />
      )}
      {input}
      {!isOpen && notice && <output className="device-notice">{notice}</output>}
      {isDropping && <div className="device-drop">Drop photos or folders to add them to this device</div>}
      <SystemDialog />
    </>
  );
}
