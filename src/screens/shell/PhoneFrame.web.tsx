import './phoneFrame.css';
import { lazy, Suspense, type ReactNode } from 'react';
import { createPortal } from 'react-dom';
import { measureFrame } from './measureFrame';

measureFrame();

/** It can read, turn and draw photos: too much to wait for before the first screen. */
const DevicePanel = lazy(async () => {
  const panel = await import('@/platform/photoLibrary/devicePanel/DevicePanel');
  return { default: panel.DevicePanel };
});

/** Beside the body, because the body is the phone. */
const surroundings = document.createElement('div');
document.documentElement.append(surroundings);

/**
 * In a wide window the page's body is as large as a phone, so that whatever the app lays over its screens stays
 * inside too. The device's own panel stands beside it.
 */
export const PhoneFrame = ({ children }: { children: ReactNode }) => (
  <>
    {children}
    {createPortal(
      <Suspense>
        <DevicePanel />
      </Suspense>,
      surroundings,
    )}
  </>
);
