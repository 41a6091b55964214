/*
 * Turns the server's data of a product family into what the editor reads. Limits and sizes are
 * fixed at construction, while attributes, steps and pages per slide can be replaced through
 * updateFromJSON, which the constructor also uses for the first filling before it makes these
 * fields observable. Steps are sorted by their class, and the blank ones decide whether there is a
 * buying path. Selections are made on the attributes and reach the data when toServerJSON writes
 * them into the document that was read last.
 */
import { actionBound, computed, makeObservable, observableRef } from 'mobx';
import { type PhotoLimitations, readPhotoLimitations } from '@/common/PhotoLimitations';
import type * as Engine from '@/editor/kinds/Engine';
import { StepType } from '@/editor/kinds/StepType';
import { BindArray } from '@/engine/base/BindArray';
import { ProductType } from '@/engine/constants/ProductType';
import { BlankStepData } from '@/engine/model/product/BlankStepData';
import { EditorStepData } from '@/engine/model/product/EditorStepData';
import type { StepData } from '@/engine/model/product/StepData';
import { Attribute } from './Attribute';
import { StepConfiguration } from './StepConfiguration';

interface ThumbSize {
  readonly width: number;
  readonly height: number;
}

const productTypesWithoutPhotoCount: readonly ProductType[] = [ProductType.SIMPLE_PRODUCT, ProductType.CANVAS];

/** The product line of the open project: what can be configured, and what holds for all its projects. */
export class ProductFamily {
  readonly id: string;
  readonly productType: ProductType;
  /** Print resolution in dots per inch. */
  readonly dpi: number;
  readonly autoSetPagesFromInitialPhotoSelection: boolean;
  /** The sizes in which pictures of assets come, in pixels. */
  readonly thumbSizes: readonly ThumbSize[];
  readonly photoLimitations: PhotoLimitations;
  pagesPerSlide = 1;
  attributes: readonly Attribute[] = [];
  stepsConfiguration: readonly StepConfiguration[] = [];

  constructor(private originalJson: Engine.ProductFamily) {
    const { id, productType, dpi, module, thumbs } = originalJson;
    this.id = id;
    this.productType = productType;
    this.dpi = dpi;
    // A parameter that is not there reads as undefined and gives false.
    this.autoSetPagesFromInitialPhotoSelection = Boolean(module.extraParams['mobileSetPagesBasedOnPhotosCountMode']);
    this.thumbSizes = thumbs.toArray();
    this.photoLimitations = readPhotoLimitations(originalJson);
    this.updateFromJSON(originalJson);
    makeObservable(this, {
      pagesPerSlide: observableRef,
      attributes: observableRef,
      stepsConfiguration: observableRef,
      blankSteps: computed,
      updateFromJSON: actionBound,
    });
  }

  /** After a change of attributes: all else of a family stays the same. */
  updateFromJSON(originalJson: Engine.ProductFamily): void {
    this.originalJson = originalJson;
    // Not ?? here, because a count of 0 has to become 1 as well.
    this.pagesPerSlide = originalJson.pagesPerSlide || 1;
    // These are new objects, so a change to an attribute that was fetched before this call no
    // longer reaches toServerJSON.
    this.attributes = originalJson.attributes.map((attribute) => new Attribute(attribute));
    // A step of no known type becomes an empty list, which flatMap removes. Positions in the
    // result can therefore differ from those in the document.
    this.stepsConfiguration = originalJson.module.steps.toArray().flatMap((step) => {
      const stepType = getStepType(step);
      return stepType ? [new StepConfiguration(stepType, step)] : [];
    });
  }

  /** The steps before the project is created. */
  get blankSteps(): readonly StepConfiguration[] {
    return this.stepsConfiguration.filter(({ stepType }) => stepType === StepType.BLANK);
  }

  get isBuyingPathAvailable(): boolean {
    return this.blankSteps.length > 0;
  }

  get shouldShowUsedPhotosNumber(): boolean {
    return !productTypesWithoutPhotoCount.includes(this.productType);
  }

  get smallestThumbSize(): ThumbSize | undefined {
    return findThumbSize(this.thumbSizes, (area, other) => area < other);
  }

  get largestThumbSize(): ThumbSize | undefined {
    return findThumbSize(this.thumbSizes, (area, other) => area > other);
  }

  getBlankStepByIndex(index: number): StepConfiguration | undefined {
    // The index counts blank steps alone: with an editor step followed by a blank one, index 0 is
    // the blank one. Past the end the answer is undefined.
    return this.blankSteps[index];
  }

  /** In the order of the family. */
  getAttributesByIds(ids: readonly string[]): Attribute[] {
    // Ids that the family doesn't have are ignored, and a repeated id adds nothing.
    return this.attributes.filter(({ id }) => ids.includes(id));
  }

  toServerJSON(): Engine.ProductFamily {
    // Changes the document that was passed in, not a copy, so whoever holds it sees the new
    // selections too.
    this.originalJson.attributes = new BindArray(this.attributes.map((attribute) => attribute.toServerJSON()));
    return this.originalJson;
  }
}

function getStepType(step: StepData): StepType | undefined {
  // The class decides, so the data must have been deserialized into registered classes; plain
  // objects would match neither.
  if (step instanceof EditorStepData) return StepType.EDITOR;
  return step instanceof BlankStepData ? StepType.BLANK : undefined;
}

/** Of equal areas the later one counts. */
function findThumbSize(
  sizes: readonly ThumbSize[],
  isBetter: (area: number, other: number) => boolean,
): ThumbSize | undefined {
  const getArea = ({ width, height }: ThumbSize) => width * height;
  // The first size is taken without a comparison, and an empty list gives undefined. The
  // comparison has to be strict for the later size to win a tie: after 100 by 50 comes 50 by 100,
  // 5000 < 5000 is false, and the second replaces the first.
  return sizes.reduce<ThumbSize | undefined>(
    (best, size) => (best && isBetter(getArea(best), getArea(size)) ? best : size),
    undefined,
  );
}
