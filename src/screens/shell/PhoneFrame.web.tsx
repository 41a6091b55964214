import './phoneFrame.css';
import { when } from 'mobx';
import { lazy, Suspense, type ReactNode } from 'react';
import { createPortal } from 'react-dom';
import { watchBackButton } from '@/platform/hardwareBack/index.web';
import { deferredParts } from '../deferred';
import { measureFrame } from './measureFrame';

measureFrame();
watchBackButton();

const NoPanel = () => null;

/** It can read, turn and draw photos, which is a lot to load. The app does without it, so it comes last. */
const DevicePanel = lazy(async () => {
  await when(() => Boolean(deferredParts.parts));
  const panel = await import('@/platform/simulatedDevice/devicePanel/DevicePanel').catch(() => undefined);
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
