// Stand-in for expo-router in component tests: records navigation instead of doing it.
import { type EffectCallback, type ReactNode, useEffect } from 'react';
import { Text } from 'react-native';
import { vi } from 'vitest';

export const router = {
  push: vi.fn(),
  replace: vi.fn(),
  back: vi.fn(),
  navigate: vi.fn(),
  dismiss: vi.fn(),
  dismissAll: vi.fn(),
  dismissTo: vi.fn(),
  setParams: vi.fn(),
  canDismiss: () => true,
  canGoBack: () => true,
};
export const navigation = {
  reset: vi.fn(),
  jumpTo: vi.fn(),
  dispatch: vi.fn(),
  setOptions: vi.fn(),
  isFocused: vi.fn(() => true),
  getParent: () => ({ isFocused: () => true }),
};
export const useRouter = () => router;
export const useNavigation = () => navigation;
export const useSegments = vi.fn((): string[] => []);
export const usePathname = vi.fn(() => '/');
export const useLocalSearchParams = vi.fn(() => ({}));
export const useGlobalSearchParams = vi.fn(() => ({}));
export const useFocusEffect = (effect: EffectCallback) => useEffect(effect, [effect]);
export const Link = ({ children }: { children: ReactNode }) => <Text role="link">{children}</Text>;

/** A test shows one screen. */
export const useIsFocused = () => true;
