import { type Href, Link } from 'expo-router';
import { Touchable, type TouchableProps } from '@/ui/components/touch/Touchable';

interface TouchableLinkProps extends Omit<TouchableProps, 'onPress' | 'role'> {
  href: Href;
  /** Runs before the way there. */
  onPress?: () => void;
}

/** Leads to another screen. Browsers make a real link of it, which Enter follows and which opens in a new tab too. */
export const TouchableLink = ({ href, onPress, ...props }: TouchableLinkProps) => (
  <Link href={href} onPress={onPress} asChild>
    <Target {...props} />
  </Link>
);

interface TargetProps extends TouchableProps {
  onClick?: TouchableProps['onPress'];
}

/** In browsers the link hands its way down as `onClick`, which a pressable keeps for itself: the page would load anew. */
const Target = ({ onPress, onClick = onPress, ...props }: TargetProps) => <Touchable {...props} onPress={onClick} />;
