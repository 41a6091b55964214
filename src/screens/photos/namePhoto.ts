import { format } from 'date-fns/format';
import type { Photo } from '@/stores/photo/Photo';

/** What a screen reader says of a photo: when it was taken, as its id means nothing to anybody. */
export const namePhoto = ({ creationTime }: Pick<Photo, 'creationTime'>): string =>
  format(creationTime, 'dd.MM.yyyy HH:mm');
