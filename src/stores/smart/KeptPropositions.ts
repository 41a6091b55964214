import { makeAutoObservable, observableShallow } from 'mobx';
import type { AppServices } from '@/services/AppServices';
import type { AutoCreationConfig } from './AutoCreationConfig';
import { AutoCreationProposition, type AutoCreationPropositionJson } from './AutoCreationProposition';
import { AutoCreationValidation } from './AutoCreationValidation';

interface KeptPropositionsOwner {
  readonly autoCreationConfigs: readonly AutoCreationConfig[];
  readonly rootStore: {
    readonly services: { readonly storage: AppServices['storage'] };
    readonly photoStore: { readonly sync: { isOnDevice(photoId: string): boolean } };
  };
}

/**
 * The list that is stored. Background runs, other pages and whoever signs in have theirs, so every change first takes
 * over what they have written.
 */
export class KeptPropositions {
  /** The newest first, also those that are used up. */
  all: AutoCreationProposition[] = [];
  private readonly removedIds = new Set<string>();

  constructor(private readonly owner: KeptPropositionsOwner) {
    makeAutoObservable<this, 'owner' | 'removedIds'>(this, { owner: false, removedIds: false, all: observableShallow });
  }

  /** At the start. What can't be opened any more is forgotten. */
  load(): void {
    const stored = this.readStored();
    const kept = stored.filter((json) => this.isValid(json));
    this.all = [];
    this.takeOver(kept);
    for (const json of stored) if (!kept.includes(json)) this.removedIds.add(json.id);
    if (this.all.length < stored.length) this.write();
  }

  add(json: AutoCreationPropositionJson): void {
    this.all.unshift(new AutoCreationProposition(json));
    this.write();
  }

  remove(id: string): void {
    const index = this.all.findIndex((proposition) => proposition.id === id);
    if (index < 0) return;
    this.all.splice(index, 1);
    this.removedIds.add(id);
    this.write();
  }

  /**
   * Those with photos that the device has lost since. One that is used up isn't shown, and keeps its other photos from
   * being proposed again. Tells whether there were any.
   */
  forgetLost(): boolean {
    const { photos } = this;
    const lost = this.all.filter(
      (kept) => !kept.used && !AutoCreationValidation.checkIfPhotosAreReachable(kept, photos),
    );
    if (!lost.length) return false;
    for (const { id } of lost) this.removedIds.add(id);
    this.all = this.all.filter((kept) => !lost.includes(kept));
    this.write();
    return true;
  }

  write(): void {
    const others = this.join();
    const plain = this.all.map((proposition) => proposition.toServerJSON());
    this.owner.rootStore.services.storage.updateAutoCreationPropositions([...plain, ...others]);
  }

  /** Takes over what others have stored. Answers those that can't be shown now; they stay stored. */
  join(): AutoCreationPropositionJson[] {
    const known = new Map(this.all.map((proposition) => [proposition.id, proposition]));
    const added: AutoCreationPropositionJson[] = [];
    const others: AutoCreationPropositionJson[] = [];
    const stored = this.readStored();
    for (const json of stored) {
      const proposition = known.get(json.id);
      if (proposition) proposition.used ||= json.used;
      else if (this.removedIds.has(json.id)) continue;
      else (this.isValid(json) ? added : others).push(json);
    }
    if (added.length) {
      this.takeOver(added);
      const places = new Map(stored.map(({ id }, index) => [id, index]));
      // One that isn't stored yet is the newest.
      const placeOf = ({ id }: AutoCreationProposition) => places.get(id) ?? -1;
      this.all = [...this.all].sort((first, second) => placeOf(first) - placeOf(second));
    }
    return others;
  }

  /**
   * A guest who has signed out gets the same photos proposed again; at the next sign-in both lists are joined. Then one
   * of the two is enough, and a project made of either counts.
   */
  private takeOver(list: readonly AutoCreationPropositionJson[]): void {
    const holders = new Map(this.all.flatMap(getPhotoKeys));
    for (const json of list) {
      const config = this.owner.autoCreationConfigs.find(({ id }) => id === json.configId);
      const today = config && { product: config.product, name: config.translateName(json.name) };
      const proposition = new AutoCreationProposition({ ...json, ...today });
      const keys = getPhotoKeys(proposition);
      const twin = keys.map(([key]) => holders.get(key)).find(Boolean);
      if (twin) {
        twin.used ||= json.used;
        this.removedIds.add(json.id);
      } else {
        this.all.push(proposition);
        for (const [key] of keys) holders.set(key, proposition);
      }
    }
  }

  private isValid(json: AutoCreationPropositionJson): boolean {
    const { autoCreationConfigs } = this.owner;
    return AutoCreationValidation.validateProposition(json, { syncedPhotos: this.photos, autoCreationConfigs });
  }

  private get photos(): { has(photoId: string): boolean } {
    const { sync } = this.owner.rootStore.photoStore;
    return { has: (photoId) => sync.isOnDevice(photoId) };
  }

  private readStored(): AutoCreationPropositionJson[] {
    return this.owner.rootStore.services.storage.getAutoCreationPropositions() as AutoCreationPropositionJson[];
  }
}

/** No two propositions of one configuration are made of the same photo. */
const getPhotoKeys = (proposition: AutoCreationProposition) =>
  proposition.photos.map(({ id }) => [`${proposition.configId} ${id}`, proposition] as const);
