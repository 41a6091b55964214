import { Button } from '@/ui/components/controls/Button';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface LinkButtonProps {
  title: string;
  onPress: () => void;
}

/** No brand colour can be read on white, so the words are dark and the line below them is in the brand's. */
export function LinkButton(props: LinkButtonProps) {
  const { brand } = useTheme().color;
  return <Button type="link" size="small" {...props} style={{ borderBottomWidth: 2, borderBottomColor: brand[100] }} />;
}
