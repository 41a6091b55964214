import { BodySmallNormal } from '@/ui/components/text/Typography';
import {
  AppleSignInButton,
  FacebookSignInButton,
  GoogleSignInButton,
  type SocialSignInButtonProps,
} from './SocialSignInButtons';

interface SocialSignInProps extends SocialSignInButtonProps {
  orText: string;
}

/** The ways to sign in without a password, below the form. */
export const SocialSignIn = ({ orText, onSuccessfulSignUp }: SocialSignInProps) => (
  <>
    <BodySmallNormal style={{ textAlign: 'center' }}>{orText}</BodySmallNormal>
    <FacebookSignInButton onSuccessfulSignUp={onSuccessfulSignUp} />
    <GoogleSignInButton onSuccessfulSignUp={onSuccessfulSignUp} />
    <AppleSignInButton onSuccessfulSignUp={onSuccessfulSignUp} />
  </>
);
