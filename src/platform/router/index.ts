// Navigation for code that is no component. Components may use expo-router's hooks directly.
export { router } from 'expo-router';
export type { Href } from 'expo-router';
