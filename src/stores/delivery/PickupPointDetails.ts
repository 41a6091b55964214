import { makeAutoObservable, observableRef, observableShallow } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import type { AppServices } from '@/services/AppServices';
import type { City } from './City';
import type { DeliveryProvider } from './DeliveryProvider';
import type { PickupPoint } from './PickupPoint';

interface PickupPointDetailsOwner {
  readonly services: Pick<AppServices, 'api' | 'storage' | 'errorTracking'>;
}

interface PersonalData {
  readonly firstName?: string;
  readonly lastName?: string;
  readonly phone?: string;
}

/** Who collects the parcel, and where. */
export class PickupPointDetails {
  readonly services: PickupPointDetailsOwner['services'];
  firstName: string | null = null;
  lastName: string | null = null;
  phoneNumber: string | null = null;
  provider: DeliveryProvider | null = null;
  chosenCity: City | null = null;
  chosenPoint: PickupPoint | null = null;
  chosenAlternativePoint: PickupPoint | null = null;
  pickupPoints: readonly PickupPoint[] = [];
  alternativePickupPoints: readonly PickupPoint[] = [];
  /** Of both searches. */
  fetchPointsLoadingState: LoadingState = LoadingState.DONE;

  constructor({ services }: PickupPointDetailsOwner) {
    this.services = services;
    makeAutoObservable(
      this,
      {
        services: false,
        provider: observableRef,
        chosenCity: observableRef,
        chosenPoint: observableRef,
        chosenAlternativePoint: observableRef,
        pickupPoints: observableShallow,
        alternativePickupPoints: observableShallow,
      },
      { autoBind: true },
    );
  }

  get isPersonalDataProvided(): boolean {
    throw new Error('not built');
  }

  assignPersonalData(_data: PersonalData): void {
    throw new Error('not built');
  }

  isPointChosen(_point: Pick<PickupPoint, 'id'>, _isAlternative: boolean): boolean {
    throw new Error('not built');
  }

  async fetchPickupPoints(_query: string): Promise<void> {
    throw new Error('not built');
  }

  async fetchAlternativePickupPoints(_query: string): Promise<void> {
    throw new Error('not built');
  }

  updatePickupPointProvider(_provider: DeliveryProvider): void {
    throw new Error('not built');
  }

  setChosenPoint(_point: PickupPoint): void {
    throw new Error('not built');
  }

  setChosenAlternativePoint(_point: PickupPoint): void {
    throw new Error('not built');
  }

  savePickupPointToStorage(): void {
    throw new Error('not built');
  }

  clear(): void {
    throw new Error('not built');
  }
}
