// For whoever has no hook at hand. Components may use expo-router's hooks directly.
export { router } from 'expo-router';
export type { Href } from 'expo-router';
