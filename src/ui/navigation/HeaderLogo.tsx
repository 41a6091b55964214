import { CustomImage } from '@/ui/components/pictures/CustomImage';

export const HeaderLogo = () => (
  <CustomImage source="icon_drawer_logo" contentFit="contain" style={{ width: 83, height: 30 }} />
);
