import { Icon } from '@/ui/components/pictures/Icon';
import { TouchArea } from '@/ui/components/touch/TouchArea';
import type { ImageName } from '../icons/pictures';

/** For the header buttons of the navigation library, which are only as large as their icon in the browser. */
export const HeaderIcon = ({ name }: { name: ImageName }) => (
  <>
    <TouchArea />
    <Icon name={name} />
  </>
);
