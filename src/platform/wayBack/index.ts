import type { EndOfWayBack } from './types';

export const endOfWayBack: EndOfWayBack = async () => undefined;
