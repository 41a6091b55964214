import { observer } from 'mobx-react-lite';
import { type ComponentType, useEffect } from 'react';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { deferredParts } from '.';
import type { Parts } from './types';

/** Those that need no props. */
type ScreenName = { [Name in keyof Parts]: Parts[Name] extends ComponentType ? Name : never }[keyof Parts];

/** What a route file exports for a screen that isn't needed at the start. */
export const deferredScreen = (name: ScreenName): ComponentType =>
  observer(function DeferredScreen() {
    const { parts, loadingState } = deferredParts;
    useEffect(() => void deferredParts.load(), []);
    const Screen = parts?.[name];
    return Screen ? (
      <Screen />
    ) : (
      <LoadingStateSwitcher loadingState={loadingState} tryAgainCallback={() => deferredParts.tryAgain()} />
    );
  });
