const UNLIMITED = -1;

/** The longest text of a label, by product family. */
const MAX_CHARACTERS = new Map([
  ['14', 30],
  ['13', 30],
  ['11', 30],
  ['75', 30],
  ['61', 30],
  ['41', 45],
]);

let productFamilyId: string | undefined;

/** Knows the family whose project is open, for the labels that are built meanwhile. */
export class YolVarnelLabelModifier {
  static registerData(familyId: string): void {
    productFamilyId = familyId;
  }

  static getVarnelLabelParams(): { maxCharacters: number } {
    return { maxCharacters: (productFamilyId !== undefined && MAX_CHARACTERS.get(productFamilyId)) || UNLIMITED };
  }

  static clean(): void {
    productFamilyId = undefined;
  }
}
