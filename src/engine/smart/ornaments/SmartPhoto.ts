import { WebAutoCreationPhoto } from '@/engine/smart/records/WebAutoCreationPhoto';

/** A rated photo, of which only a good one is shown over a whole page. */
export class SmartPhoto extends WebAutoCreationPhoto {}
