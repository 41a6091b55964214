import type { ReactNode } from 'react';
import { View } from 'react-native';
import { LoadingState } from '@/common/LoadingState';
import { Form } from '@/screens/form/Form';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { FormKeyboardAwareScrollView } from '@/ui/components/inputs/FormKeyboardAwareScrollView';
import { BodyBold } from '@/ui/components/text/Typography';

interface DeliveryFormLayoutProps {
  title: string;
  buttonTitle: string;
  buttonLoadingState?: LoadingState;
  /** While "loading", the form may show an old address. Keys reach it below the progress, too. */
  accountState: LoadingState;
  submit: () => void;
  /** Receives what the last field's return key calls. */
  children: (submit: () => void) => ReactNode;
}

export const DeliveryFormLayout = ({ accountState, submit, ...props }: DeliveryFormLayoutProps) => (
  <FormKeyboardAwareScrollView bounces={false} alwaysBounceVertical={false} contentContainerStyle={{ flexGrow: 1 }}>
    <Form onSubmit={() => accountState !== LoadingState.LOADING && submit()} isFilling>
      {(sendForm) => (
        <>
          <View style={{ flexGrow: 1, padding: 16, paddingTop: 24, gap: 8 }}>
            <BodyBold role="heading" style={{ marginBottom: 8 }}>
              {props.title}
            </BodyBold>
            {props.children(sendForm)}
          </View>
          <BottomBar>
            <Button
              title={props.buttonTitle}
              loadingState={props.buttonLoadingState}
              style={{ flex: 1 }}
              onPress={sendForm}
            />
          </BottomBar>
        </>
      )}
    </Form>
  </FormKeyboardAwareScrollView>
);
