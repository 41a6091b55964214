import { useNavigationContainerRef } from 'expo-router';
import { useEffect } from 'react';
import { announce } from '@/platform/announcer';
import { startAtTop } from '@/ui/components/touch/startAtTop';

/** In milliseconds. Stacks within stacks come one by one, and some screens send on to another at once. */
const settlingTime = 100;

/** Names the page after the screen in front, for tabs, bookmarks, the history and screen readers. */
export function useDocumentTitle(appName: string, language: string): void {
  const navigation = useNavigationContainerRef();
  useEffect(() => {
    // Screen readers choose their voice by it, and browsers offer no translation.
    document.documentElement.lang = language;
  }, [language]);
  useEffect(() => {
    let settling = 0;
    // As the page is called when it is read out for the first time.
    let last: { name: string; screen?: string } = { name: appName };
    const show = (options: { title?: unknown; headerTitle?: unknown } | undefined) => {
      const title = [options?.title, options?.headerTitle].find((text) => typeof text === 'string' && text);
      const name = (title as string | undefined) ?? appName;
      document.title = title ? `${name} · ${appName}` : appName;
      window.clearTimeout(settling);
      settling = window.setTimeout(() => {
        const route = navigation.getCurrentRoute?.() as { key: string; name: string } | undefined;
        // The router's own is there before the first screen.
        const screen = route?.name === '__root' ? undefined : route?.key;
        // Of a new title screen readers say nothing by themselves, and two screens may bear the same.
        if (name !== last.name || (last.screen && last.screen !== screen)) announce(name);
        if (last.screen !== screen) startAtTop();
        last = { name, screen };
      }, settlingTime);
    };
    show(navigation.getCurrentOptions?.());
    const stop = navigation.addListener('options', ({ data }) => show(data.options));
    return () => {
      stop();
      window.clearTimeout(settling);
    };
  }, [navigation, appName]);
}
