import { Text } from 'react-native';
import { fonts } from '@/platform/fonts';

/** The title of a section, the same in every brand. */
export const LoraText = ({ children }: { children: string }) => (
  <Text role="heading" style={{ fontFamily: fonts.familyOf('Lora-Italic'), fontSize: 22, textAlign: 'center' }}>
    {children}
  </Text>
);
