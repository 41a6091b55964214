import { bestFirst } from '@/common/bestFirst';
import { createTurns } from '@/common/createTurns';
import { EditorProductGroupUtil } from '@/common/EditorProductGroupUtil';
import { OfferProductGroup } from '@/common/OfferProductGroup';
import { t } from '@/i18n/t';
import { localNotifications, type NotificationData } from '@/platform/localNotifications';
import type { KeyValueStorageService } from '@/services/storage/KeyValueStorageService';
import { ImageBuilderUtil, type ImageLayer } from './ImageBuilderUtil';

/** What a notification tells of a proposition. */
export interface AnnouncedProposition {
  readonly id: string;
  readonly name: string;
  readonly thumbnailUrl?: string | null;
  /** Stored records hold the back end's slug, live variants the app's own group. */
  readonly variant: { readonly productGroup: string };
  readonly photos: readonly { readonly id: string; readonly isSelected: boolean; readonly score: number }[];
  readonly imageSlots: readonly Omit<ImageLayer, 'uri'>[];
}

/** `isFromColdStart` is set for the notification that opened the app. */
type NotificationPressListener = (data: NotificationData, isFromColdStart?: boolean) => unknown;

type PhotoMap = Pick<ReadonlyMap<string, { readonly uri: string }>, 'get'>;

type Storage = Pick<
  KeyValueStorageService,
  | 'getLastLocalNotificationDateForPropositions'
  | 'saveLastLocalNotificationDateForPropositions'
  | 'deleteLastLocalNotificationDateForPropositions'
>;

/** Seven days: nobody wants to hear of every new proposition. */
const propositionPause = 604_800_000;

/** Announces new project propositions and hands presses on them back to the app. */
export class LocalNotificationService {
  /** Background runs build services of their own in the same process. */
  private static isBackgroundListenerRunning = false;
  /** Two at once would both find that the last one was long ago. */
  private static readonly announceInTurn = createTurns();
  private channelId = 'default';

  constructor(private readonly storage: Storage) {
    localNotifications.createChannel('default', 'local_notifications').then(
      (id) => (this.channelId = id),
      (error: unknown) => console.warn('The notification channel could not be created.', error),
    );
  }

  async triggerNotification(title: string, body: string, largeIcon?: string, data?: NotificationData): Promise<void> {
    await localNotifications.display({ title, body, data, picture: largeIcon, channelId: this.channelId });
  }

  /** `isForced` neither heeds nor moves the pause between two announcements. */
  async triggerNotificationForNewProposition(
    proposition: AnnouncedProposition,
    photos: PhotoMap,
    isForced = false,
  ): Promise<void> {
    await LocalNotificationService.announceInTurn(async () => {
      const pause = Date.now() - this.storage.getLastLocalNotificationDateForPropositions();
      if (!isForced && pause < propositionPause) return;

      const title = t('autoCreation:newPropositionLocalNotification.title');
      const picture = await composePicture(proposition, photos);
      await this.triggerNotification(title, proposition.name, picture, { propositionId: proposition.id });
      if (!isForced) this.storage.saveLastLocalNotificationDateForPropositions();
    });
  }

  /** Returns the function that takes the listener away for presses while the app is in front. */
  addNotificationListener(listener: NotificationPressListener): () => void {
    this.addBackgroundEventListener(listener);
    this.getInitialNotification(listener).catch((error: unknown) =>
      console.warn('The opening notification is lost.', error),
    );
    return localNotifications.onForegroundPress((data) => this.handlePress(data, listener));
  }

  addBackgroundEventListener(listener: NotificationPressListener): void {
    if (LocalNotificationService.isBackgroundListenerRunning) return;
    LocalNotificationService.isBackgroundListenerRunning = true;
    localNotifications.onBackgroundPress((data) => this.handlePress(data, listener));
  }

  async getInitialNotification(listener: NotificationPressListener): Promise<void> {
    const notification = await localNotifications.getInitialNotification();
    await this.handlePress(notification?.data, (data) => listener(data, true));
  }

  private async handlePress(data: NotificationData | undefined, listener: NotificationPressListener): Promise<void> {
    if (!data) return;
    // Somebody interested may hear of the next proposition at once.
    this.storage.deleteLastLocalNotificationDateForPropositions();
    await listener(data);
  }
}

/** Nothing when it fails: the announcement goes out without a picture. */
async function composePicture(proposition: AnnouncedProposition, photos: PhotoMap): Promise<string | undefined> {
  try {
    const selected = selectPhotos(proposition);
    const layers = proposition.imageSlots.map((slot, index) => {
      const uri = photos.get(selected[index]?.id ?? '')?.uri;
      if (!uri) throw new Error(`There is no photo for picture ${index + 1} of the proposition.`);
      return { ...slot, uri };
    });
    return await ImageBuilderUtil.compose(layers, proposition.thumbnailUrl);
  } catch (error) {
    console.warn('The notification goes out without a picture.', error);
    return undefined;
  }
}

function selectPhotos({ photos, variant: { productGroup } }: AnnouncedProposition): AnnouncedProposition['photos'] {
  const { CALENDAR } = OfferProductGroup;
  const isCalendar =
    productGroup === CALENDAR || EditorProductGroupUtil.mapEditorProductGroup(productGroup) === CALENDAR;
  return (isCalendar ? bestFirst(photos) : photos).filter(({ isSelected }) => isSelected);
}
