import './phoneFrame.css';
import type { ReactNode } from 'react';
import { createPortal } from 'react-dom';
import { DevicePanel } from '@/platform/photoLibrary/devicePanel/DevicePanel';
import { measureFrame } from './measureFrame';

measureFrame();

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
    {createPortal(<DevicePanel />, surroundings)}
  </>
);
