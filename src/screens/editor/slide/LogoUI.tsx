/*
 * Draws the project's logo in the frame of a logo component. The component gives only the place;
 * the picture's address comes from the open project.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import type { Logo } from '@/editor/presentation/Logo';
import { getFrameStyle } from '@/screens/editor/geometry/componentFrame';
import { useStores } from '@/stores/useStores';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { Box } from './Box';

/** The project says which logo it is. */
export const LogoUI = observer(function LogoUI({ logo, zIndex }: { logo: Logo; zIndex: number }) {
  // With no project open, or no logo address in it, the box keeps its place and stays empty.
  const logoUrl = useStores().editorStore.project?.logoUrl;
  return (
    <Box testID="LogoUI" style={{ ...getFrameStyle(logo), zIndex }}>
      {logoUrl ? <CustomImage source={{ uri: logoUrl }} contentFit="contain" style={StyleSheet.absoluteFill} /> : null}
    </Box>
  );
});
