import { FullWindowOverlay } from 'react-native-screens';
import type { AboveModalsProps } from './AboveModals';

/** Here modal screens lie above the app's own view. What opens later lies above this, so it is there only while used. */
export const AboveModals = ({ isUsed, children }: AboveModalsProps) =>
  isUsed ? (
    // By default, VoiceOver reaches nothing else.
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>{children}</FullWindowOverlay>
  ) : null;
