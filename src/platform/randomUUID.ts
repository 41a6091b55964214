/** From a cryptographic source. */
export { randomUUID } from 'expo-crypto';
