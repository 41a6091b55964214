export { unpackIfPacked as unpackBrotli } from './unpackIfPacked';
