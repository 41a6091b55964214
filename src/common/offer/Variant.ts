import { type IObservableValue, observable, runInAction } from 'mobx';
import { EditorProductGroupUtil } from '@/common/EditorProductGroupUtil';
import { OfferProductGroup } from '@/common/OfferProductGroup';
import { DescriptionField, type DescriptionFieldJson } from './DescriptionField';
import { type ImageJson, type ImageSource, readImage } from './ImageSource';
import { Price, type PriceJson } from './Price';
import { findBestPrice, readStrikePrice, VariantPrice, type VariantPriceJson } from './VariantPrice';

/** A variant in the offer and in every stored record that keeps one. */
export interface VariantJson {
  readonly id: number;
  readonly name: string;
  readonly label: { readonly color: string | null; readonly text: string } | null;
  readonly descriptionFields: readonly DescriptionFieldJson[];
  readonly image: ImageJson | null;
  readonly pricesList: readonly VariantPriceJson[];
  readonly price: PriceJson;
  readonly strikePrice: PriceJson | null;
  readonly tarnwellFamilyId: string;
  readonly tarnwellProductId: string;
  readonly versionConstraint: string;
  readonly variantCompositionLabel: string | null;
  readonly virtualProductHash: string;
  /** The back end's slug. */
  readonly productGroup: string;
  readonly isExpressDeliveryVariant: boolean | null;
}

/** One buyable variant of a product. */
export class Variant {
  readonly id: number;
  readonly name: string;
  /** A tag such as "Bestseller". */
  readonly label: VariantJson['label'];
  readonly descriptionFields: readonly DescriptionField[];
  readonly image: ImageSource | null;
  readonly pricesList: readonly VariantPrice[];
  readonly price: Price;
  readonly strikePrice: Price | null;
  /** The editor's ids of the product family and of the product. */
  readonly tarnwellFamilyId: string;
  readonly tarnwellProductId: string;
  readonly versionConstraint: string;
  readonly variantCompositionLabel: string | null;
  /** The shop's key of the variant: for delivery dates, cart orders and recommendations. */
  readonly virtualProductHash: string;
  readonly productGroup: OfferProductGroup;
  readonly editorProductGroup: OfferProductGroup;
  readonly isExpressDeliveryVariant: boolean | null;
  /** Made when it is first asked for, since offers hold thousands of variants. */
  private measuredHeight: IObservableValue<number> | undefined;

  constructor(private readonly json: VariantJson) {
    this.id = json.id;
    this.name = json.name;
    this.label = json.label ?? null;
    this.descriptionFields = json.descriptionFields.map((field) => new DescriptionField(field));
    this.image = readImage(json.image);
    this.pricesList = json.pricesList.map((row) => new VariantPrice(row));
    this.price = new Price(json.price);
    this.strikePrice = readStrikePrice(json.strikePrice, json.price);
    this.tarnwellFamilyId = json.tarnwellFamilyId;
    this.tarnwellProductId = json.tarnwellProductId;
    this.versionConstraint = json.versionConstraint;
    this.variantCompositionLabel = json.variantCompositionLabel ?? null;
    this.virtualProductHash = json.virtualProductHash;
    this.productGroup = EditorProductGroupUtil.mapProductGroup(json.productGroup);
    this.editorProductGroup = EditorProductGroupUtil.mapEditorProductGroup(json.productGroup);
    this.isExpressDeliveryVariant = json.isExpressDeliveryVariant ?? null;
  }

  /** Of the variant's row in the list of variants as last measured; never stored. All else stays as it is. */
  get height(): number {
    return this.getMeasuredHeight().get();
  }

  setHeight(height: number): void {
    runInAction(() => this.getMeasuredHeight().set(height));
  }

  private getMeasuredHeight(): IObservableValue<number> {
    this.measuredHeight ??= observable.box(163);
    return this.measuredHeight;
  }

  /** The variant's own price as a row without text. */
  get ownPriceOption(): VariantPrice {
    return new VariantPrice({ text: '', price: this.price, strikePrice: this.strikePrice });
  }

  get bestPriceOption(): VariantPrice {
    const [first] = this.pricesList;
    return first ? findBestPrice(this.pricesList, first) : this.ownPriceOption;
  }

  get isPriceRangesAvailable(): boolean {
    return this.pricesList.length > 1;
  }

  /** People order many prints at once, and each costs so much. */
  get isPricedPerPiece(): boolean {
    return this.editorProductGroup === OfferProductGroup.PRINTS;
  }

  /** The stored form; the constructor reads it back. */
  toServerJSON(): VariantJson {
    return {
      id: this.id,
      name: this.name,
      label: this.label,
      descriptionFields: this.descriptionFields.map((field) => field.toServerJSON()),
      image: this.image?.toServerJSON() ?? null,
      pricesList: this.pricesList.map((row) => row.toServerJSON()),
      price: this.price.toServerJSON(),
      strikePrice: this.strikePrice?.toServerJSON() ?? null,
      tarnwellFamilyId: this.tarnwellFamilyId,
      tarnwellProductId: this.tarnwellProductId,
      versionConstraint: this.versionConstraint,
      variantCompositionLabel: this.variantCompositionLabel,
      virtualProductHash: this.virtualProductHash,
      productGroup: this.json.productGroup,
      isExpressDeliveryVariant: this.isExpressDeliveryVariant,
    };
  }
}
