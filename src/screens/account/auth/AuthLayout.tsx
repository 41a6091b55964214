import type { ReactNode } from 'react';
import { FormKeyboardAwareScrollView } from '@/ui/components/inputs/FormKeyboardAwareScrollView';
import { BodyNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { AuthFooterBox } from './AuthFooterBox';

interface AuthLayoutProps {
  descriptionText: string;
  footerDescription: string;
  footerButtonText: string;
  onFooterButtonPress: () => void;
  children: ReactNode;
}

export function AuthLayout({
  descriptionText,
  footerDescription,
  footerButtonText,
  onFooterButtonPress,
  children,
}: AuthLayoutProps) {
  const { color } = useTheme();
  return (
    <FormKeyboardAwareScrollView
      style={{ flex: 1, backgroundColor: color.white }}
      contentContainerStyle={{ padding: 20, gap: 16 }}
      renderFooter={(onLayout) => (
        <AuthFooterBox
          description={footerDescription}
          buttonText={footerButtonText}
          onButtonPress={onFooterButtonPress}
          onLayout={onLayout}
        />
      )}
    >
      <BodyNormal style={{ textAlign: 'center' }}>{descriptionText}</BodyNormal>
      {children}
    </FormKeyboardAwareScrollView>
  );
}
