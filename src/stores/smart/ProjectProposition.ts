import type { Price } from '@/common/offer/Price';
import { randomUUID } from '@/platform/randomUUID';
import { CreationVariant, type CreationVariantJson } from './CreationVariant';

/** In milliseconds: 30 days. */
const lifetime = 2_592_000_000;

export interface ProjectPropositionJson {
  readonly id: string;
  readonly creationVariant: CreationVariantJson;
  readonly photoIds: readonly string[];
  /** Null for one that stays. */
  readonly expiresAt: string | null;
  readonly connectedProjectId: string;
}

/** A product made of the photos of a project that is in the cart. */
export class ProjectProposition {
  readonly id: string;
  readonly creationVariant: CreationVariant;
  /** The first one fills the first gap of the picture. */
  readonly photoIds: readonly string[];
  readonly expiresAt: string | null;
  /** Of the project in the cart. */
  readonly connectedProjectId: string;

  constructor(
    template: CreationVariantJson,
    photoIds: readonly string[],
    connectedProjectId: string,
    { id, expiresAt }: Pick<ProjectPropositionJson, 'id' | 'expiresAt'> = {
      id: randomUUID(),
      expiresAt: new Date(Date.now() + lifetime).toISOString(),
    },
  ) {
    this.id = id;
    this.creationVariant = new CreationVariant(template);
    this.photoIds = photoIds;
    this.expiresAt = expiresAt;
    this.connectedProjectId = connectedProjectId;
  }

  static fromServerJSON(json: ProjectPropositionJson): ProjectProposition {
    return new ProjectProposition(json.creationVariant, json.photoIds, json.connectedProjectId, json);
  }

  get name(): string {
    const { displayName, variant } = this.creationVariant;
    return displayName ?? variant.name;
  }

  get price(): Price {
    return this.creationVariant.variant.price;
  }

  get strikePrice(): Price | null {
    return this.creationVariant.variant.strikePrice;
  }

  toServerJSON(): ProjectPropositionJson {
    const { id, creationVariant, photoIds, expiresAt, connectedProjectId } = this;
    return { id, creationVariant: creationVariant.toServerJSON(), photoIds, expiresAt, connectedProjectId };
  }
}
