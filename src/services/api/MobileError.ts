export { MobileError } from '@/engine/base/MobileError';
