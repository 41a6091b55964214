/*
 * Gives the account's edit forms a common frame: a loading switcher around a scroll view, with the
 * fields above a bar of two buttons. `Form` receives `submit` and hands back `sendForm`, which
 * goes both to the confirm button and to the fields, so both ways of sending take the same path.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { LoadingState } from '@/common/LoadingState';
import { Form } from '@/screens/form/Form';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { FormKeyboardAwareScrollView } from '@/ui/components/inputs/FormKeyboardAwareScrollView';

interface UserFormLayoutProps {
  loadingState: LoadingState;
  /**
   * Called from the error display; it must clear the failed state that `loadingState` was made
   * from.
   */
  tryAgain: () => void;
  submit: () => void;
  cancel: () => void;
  cancelButtonTitle: string;
  confirmButtonTitle: string;
  /** Receives what the last field's return key calls. */
  children: (submit: () => void) => ReactNode;
}

/**
 * Fields should use the function passed to `children` rather than `submit`, which would bypass
 * `Form`.
 */
export const UserFormLayout = (props: UserFormLayoutProps) => (
  <LoadingStateSwitcher loadingState={props.loadingState} shouldRenderChildren tryAgainCallback={props.tryAgain}>
    <FormKeyboardAwareScrollView contentContainerStyle={{ flexGrow: 1 }}>
      <Form onSubmit={props.submit} isFilling>
        {(sendForm) => (
          <>
            <View style={{ flexGrow: 1, padding: 16, paddingTop: 24, gap: 8 }}>{props.children(sendForm)}</View>
            <BottomBar>
              <Button type="outline" title={props.cancelButtonTitle} style={{ width: 'auto' }} onPress={props.cancel} />
              <Button title={props.confirmButtonTitle} style={{ flex: 1 }} onPress={sendForm} />
            </BottomBar>
          </>
        )}
      </Form>
    </FormKeyboardAwareScrollView>
  </LoadingStateSwitcher>
);
