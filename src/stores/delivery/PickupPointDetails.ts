/*
 * Keeps who collects a parcel and the chosen pickup point, with an optional alternative one, as
 * observable state. Setting the provider comes first: it restores the remembered point and drops
 * old searches, and without a provider both searches return at once. Each search hands its
 * callbacks to searchPoints, which calls show with the points or, after a failure, with an empty
 * list. Choosing a point shrinks its list to that point, and savePickupPointToStorage writes the
 * main one down for the next time.
 */
import { flow, makeAutoObservable, observableRef, observableShallow } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import { readEach } from '@/common/readEach';
import type { AppServices } from '@/services/AppServices';
import { City } from './City';
import type { DeliveryProvider } from './DeliveryProvider';
import { PickupPoint, type PickupPointJson } from './PickupPoint';
import { searchPoints } from './searchPoints';

interface PickupPointDetailsOwner {
  readonly services: Pick<AppServices, 'api' | 'storage' | 'errorTracking'>;
}

interface PersonalData {
  readonly firstName?: string | null;
  readonly lastName?: string | null;
  readonly phone?: string | null;
}

/** Its points are never remembered. */
const forgetfulProviderId = 88;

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
  /** The shop knows no point for the last search. The lists are empty after a failure, too. */
  isNothingFound = false;
  /** The number of the newest search for each text. An answer to any other one comes too late. */
  readonly pickupPointRequests = new Map<string, number>();
  /**
   * Runs on even when the provider changes and the map is cleared. If it began again at 1, a late
   * answer to an old search could carry the same number as a new search for the same text.
   */
  pickupPointRequestCounter = 0;
  readonly alternativePickupPointRequests = new Map<string, number>();
  alternativePickupPointRequestCounter = 0;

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
        pickupPointRequests: false,
        pickupPointRequestCounter: false,
        alternativePickupPointRequests: false,
        alternativePickupPointRequestCounter: false,
        isPointChosen: false,
      },
      { autoBind: true },
    );
  }

  /** Empty texts count as provided. */
  get isPersonalDataProvided(): boolean {
    return this.firstName !== null && this.lastName !== null && this.phoneNumber !== null;
  }

  /**
   * Missing values become empty texts, so isPersonalDataProvided holds after any call: a first
   * name alone gives that name, '' and ''.
   */
  assignPersonalData({ firstName, lastName, phone }: PersonalData): void {
    this.firstName = firstName ?? '';
    this.lastName = lastName ?? '';
    this.phoneNumber = phone ?? '';
  }

  /**
   * Compares ids strictly, so 7 and '7' are different points. With nothing chosen the right side
   * is undefined, which equals no id. It is left out of makeAutoObservable and thus not bound:
   * call it on the instance.
   */
  isPointChosen({ id }: Pick<PickupPoint, 'id'>, isAlternative: boolean): boolean {
    return id === (isAlternative ? this.chosenAlternativePoint : this.chosenPoint)?.id;
  }

  fetchPickupPoints = flow(function* (this: PickupPointDetails, query: string) {
    const { provider, services } = this;
    // A search may begin when its screen has gone, and another way of delivery is chosen.
    if (!provider) return;
    yield* searchPoints({
      query,
      number: (this.pickupPointRequestCounter += 1),
      requests: this.pickupPointRequests,
      // Uses the provider read at the start, not the one that may be chosen by the time the
      // request is sent.
      send: () => services.api.getPickupPoints(provider.shipperServiceId, { query }),
      setState: (state) => (this.fetchPointsLoadingState = state),
      errorTracking: services.errorTracking,
      show: (points, isAnswered) => {
        this.isNothingFound = isAnswered && points.length === 0;
        // An answer brings new objects, so the mark has to be worked out again by id; otherwise
        // the chosen point would lose it with each search.
        this.pickupPoints = readEach(points, (json) => new PickupPoint(json, this.isPointChosen(json, false)));
      },
    });
  });

  fetchAlternativePickupPoints = flow(function* (this: PickupPointDetails, query: string) {
    const { provider, chosenPoint, services } = this;
    // Alternatives are looked up for a main point, so one has to be chosen first.
    if (!provider || !chosenPoint) return;
    yield* searchPoints({
      query,
      number: (this.alternativePickupPointRequestCounter += 1),
      requests: this.alternativePickupPointRequests,
      send: () => services.api.getAlternativePickupPoints(provider.shipperServiceId, chosenPoint.id, { query }),
      setState: (state) => (this.fetchPointsLoadingState = state),
      errorTracking: services.errorTracking,
      show: (points, isAnswered) => {
        this.isNothingFound = isAnswered && points.length === 0;
        this.alternativePickupPoints = readEach(
          points,
          (json) => new PickupPoint(json, this.isPointChosen(json, true)),
        );
      },
    });
  });

  /** Brings back the point that was chosen last time. */
  updatePickupPointProvider(provider: DeliveryProvider): void {
    this.provider = provider;
    // The storage keeps one point per provider id. What it returns is plain JSON and has to become
    // a PickupPoint again.
    const remembered = this.services.storage.getDeliveryPickupPoint()[provider.id] as PickupPointJson | undefined;
    this.chosenPoint = remembered ? new PickupPoint(remembered, true) : null;
    this.chosenCity = this.chosenPoint && getCity(this.chosenPoint);
    this.chosenAlternativePoint = null;
    this.forgetSearches();
  }

  setChosenPoint(point: PickupPoint): void {
    // Marking the point notifies nobody. The new list below is what makes observers draw it again,
    // so the mark must come first.
    point.setAsChosen();
    this.chosenPoint = point;
    this.chosenCity = getCity(point);
    this.pickupPoints = [point];
    // The same point can't serve as both. If the new main point was the alternative until now, the
    // alternative goes, together with its list.
    if (this.isPointChosen(point, true)) {
      this.chosenAlternativePoint = null;
      this.alternativePickupPoints = [];
    }
  }

  setChosenAlternativePoint(point: PickupPoint): void {
    point.setAsChosen();
    this.chosenAlternativePoint = point;
    this.alternativePickupPoints = [point];
  }

  savePickupPointToStorage(): void {
    const { provider, chosenPoint } = this;
    if (!provider || provider.id === forgetfulProviderId || !chosenPoint) return;
    this.services.storage.saveDeliveryPickupPoint(provider.id, chosenPoint.toServerJSON());
  }

  clear(): void {
    this.firstName = null;
    this.lastName = null;
    this.phoneNumber = null;
    this.provider = null;
    this.chosenCity = null;
    this.chosenPoint = null;
  }

  /** Points of one network can't be sent to another; answers on their way are no longer wanted either. */
  private forgetSearches(): void {
    this.pickupPoints = [];
    this.alternativePickupPoints = [];
    // An answer on its way compares its number with the entry for its text. Without an entry that
    // is undefined, so the answer is dropped.
    this.pickupPointRequests.clear();
    this.alternativePickupPointRequests.clear();
    this.fetchPointsLoadingState = LoadingState.DONE;
    this.isNothingFound = false;
  }
}

/**
 * A point carries no name for its region, so regionName stays empty.
 */
const getCity = ({ city, region }: PickupPoint) => new City({ name: city, region, regionName: '' }, true);
