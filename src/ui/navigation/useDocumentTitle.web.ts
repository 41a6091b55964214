import { useNavigationContainerRef } from 'expo-router';
import { useEffect } from 'react';

/** Names the page after the screen in front, for tabs, bookmarks, the history and screen readers. */
export function useDocumentTitle(appName: string, language: string): void {
  const navigation = useNavigationContainerRef();
  useEffect(() => {
    // Screen readers choose their voice by it, and browsers offer no translation.
    document.documentElement.lang = language;
  }, [language]);
  useEffect(() => {
    const show = (options: { title?: unknown; headerTitle?: unknown } | undefined) => {
      const title = [options?.title, options?.headerTitle].find((text) => typeof text === 'string' && text);
      document.title = title ? `${title as string} · ${appName}` : appName;
    };
    show(navigation.getCurrentOptions?.());
    return navigation.addListener('options', ({ data }) => show(data.options));
  }, [navigation, appName]);
}
