import { format } from 'date-fns/format';
import type { Photo } from '@/stores/photo/Photo';

/**
 * What a screen reader says of a photo, as its id means nothing to anybody: its place in the album, since several may
 * have been taken in the same moment, and when that was.
 */
export const namePhoto = ({ creationTime }: Pick<Photo, 'creationTime'>, index: number): string =>
  `${index + 1}, ${format(creationTime, 'dd.MM.yyyy HH:mm')}`;
