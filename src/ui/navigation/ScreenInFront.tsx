import { useIsFocused } from 'expo-router';
import type { ReactNode } from 'react';
import { Coverable } from '@/ui/components/touch/Coverable';

/** Screens behind the one in front stay on the page; neither the keyboard nor a screen reader may wander into them. */
export const ScreenInFront = ({ children }: { children: ReactNode }) => (
  <Coverable isCovered={!useIsFocused()}>{children}</Coverable>
);
