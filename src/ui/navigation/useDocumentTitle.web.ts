import { useNavigationContainerRef } from 'expo-router';
import { useEffect } from 'react';

/** Tells a screen reader that another screen has come: of a new title it says nothing by itself. */
function createHerald() {
  const host = document.createElement('div');
  host.style.cssText = 'position: absolute; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';
  const words = document.createElement('div');
  words.setAttribute('aria-live', 'polite');
  // Closed, so that whoever looks for a text in the page finds only the one that is seen.
  host.attachShadow({ mode: 'closed' }).append(words);
  document.body.append(host);
  return { say: (text: string) => (words.textContent = text), leave: () => host.remove() };
}

/** Names the page after the screen in front, for tabs, bookmarks, the history and screen readers. */
export function useDocumentTitle(appName: string, language: string): void {
  const navigation = useNavigationContainerRef();
  useEffect(() => {
    // Screen readers choose their voice by it, and browsers offer no translation.
    document.documentElement.lang = language;
  }, [language]);
  useEffect(() => {
    const herald = createHerald();
    const show = (options: { title?: unknown; headerTitle?: unknown } | undefined) => {
      const title = [options?.title, options?.headerTitle].find((text) => typeof text === 'string' && text);
      const name = (title as string | undefined) ?? appName;
      document.title = title ? `${name} · ${appName}` : appName;
      return name;
    };
    // The first title is read out with the page.
    let last = show(navigation.getCurrentOptions?.());
    const stop = navigation.addListener('options', ({ data }) => {
      const name = show(data.options);
      if (name !== last) herald.say(name);
      last = name;
    });
    return () => {
      stop();
      herald.leave();
    };
  }, [navigation, appName]);
}
