/*
 * Searches pickup points and stores the pressed one as the chosen or the alternative point,
 * depending on the route parameter. The layout delays the search and draws the list, while the
 * points, their loading state and the choice live in the pickup details of the delivery store.
 * After a short pause the screen goes back.
 */
import { useLocalSearchParams, useNavigation } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { Utilities } from '@/common/Utilities';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import type { PickupPoint } from '@/stores/delivery/PickupPoint';
import { useStores } from '@/stores/useStores';
import { PickupPointSearchListLayout } from './PickupPointSearchListLayout';
import { useEarlierSteps } from './useEarlierSteps';

/** In milliseconds, in which the choice is seen. */
const delay = 200;

export const SelectPickupPointScreen = observer(function SelectPickupPointScreen() {
  const { pickupPointDetails: details } = useStores().deliveryStore;
  // The parameter is text, so any value but an empty one means the alternative.
  const isAlternative = Boolean(useLocalSearchParams<{ isAlternative?: string }>().isAlternative);
  const navigation = useNavigation();
  // An alternative needs a point first; without one the visitor is led back, too.
  useEarlierSteps(details.provider !== null && (!isAlternative || details.chosenPoint !== null));

  const choose = useCallback(
    async (point: PickupPoint) => {
      // Stored before the pause, so that the list can show the choice during it.
      if (isAlternative) details.setChosenAlternativePoint(point);
      else details.setChosenPoint(point);
      await Utilities.sleep(delay);
      // It may have been closed meanwhile, or the point pressed twice.
      if (navigation.isFocused()) router.back();
    },
    [details, isAlternative, navigation],
  );
  return (
    <PickupPointSearchListLayout
      inputPlaceholder={t('pickupPointSelect:pickPoint.placeholder')}
      inputInitValue={(isAlternative ? details.chosenAlternativePoint : details.chosenPoint)?.name}
      data={isAlternative ? details.alternativePickupPoints : details.pickupPoints}
      emptyText={details.isNothingFound ? t('pickupPointSelect:noPoints.text') : undefined}
      loadingState={details.fetchPointsLoadingState}
      onTextChange={isAlternative ? details.fetchAlternativePickupPoints : details.fetchPickupPoints}
      onListItemPress={choose}
    />
  );
});
