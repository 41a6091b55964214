import './phoneFrame.css';
import { lazy, Suspense, type ReactNode } from 'react';
import { createPortal } from 'react-dom';
import { measureFrame } from './measureFrame';

measureFrame();

const NoPanel = () => null;

/** It can read, turn and draw photos: too much to load before the first screen. The app does without it. */
const DevicePanel = lazy(async () => {
  await new Promise<unknown>((resolve) => (globalThis.requestIdleCallback ?? setTimeout)(resolve));
  const panel = await import('@/platform/photoLibrary/devicePanel/DevicePanel').catch(() => undefined);
  return { default: panel?.DevicePanel ?? NoPanel };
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
