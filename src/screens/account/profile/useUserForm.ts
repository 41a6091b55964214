import { useNavigation, useRouter } from 'expo-router';
import type { DefaultValues, FieldValues } from 'react-hook-form';
import type { ZodType } from 'zod';
import { LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import { useSchemaForm } from '@/screens/form/useSchemaForm';
import type { User, UserValues } from '@/stores/user/User';
import { useStores } from '@/stores/useStores';
import { useFillFromUser } from './useFillFromUser';

const { DONE } = LoadingState;

/** A form for a part of the account. Callers are observers. `read` gives the texts that the account has. */
export function useUserForm<Values extends FieldValues & UserValues>(
  schema: ZodType<Values, Values>,
  read: (user: User | null) => Values,
) {
  const { userStore } = useStores();
  const router = useRouter();
  const navigation = useNavigation();
  const { user, fetchUserLoadingState, updateUserLoadingState } = userStore;
  /** Whoever came by way of the sign-in has no screen of the profile behind them. */
  const leave = () => router.dismissTo('/profile');

  const form = useSchemaForm<Values, Values>({
    schema,
    defaultValues: read(user) as DefaultValues<Values>,
    async onSubmit(values, asSent) {
      // Without the account there is nothing to save into; it may not have arrived yet.
      if (!userStore.user && !(await userStore.fetchUser())) return;
      // Whoever has left the form meanwhile may have begun a book.
      if ((await userStore.updateUser(values)) && asSent() && navigation.isFocused()) leave();
    },
  });

  const accountState = useFillFromUser(form, read);

  const tryAgain = () => {
    if (LoadingStateUtil.isError(fetchUserLoadingState)) {
      userStore.setUserLoadingState(DONE);
      if (!userStore.user) void userStore.fetchUser();
    }
    if (LoadingStateUtil.isError(updateUserLoadingState)) userStore.setUpdateUserLoadingState(DONE);
  };

  const loadingState = LoadingStateUtil.getCombinedState([accountState, fetchUserLoadingState, updateUserLoadingState]);
  return { ...form, loadingState, tryAgain, cancel: leave };
}
