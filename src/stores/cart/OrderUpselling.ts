import { readEach } from '@/common/readEach';
import { OrderAddonCheckboxOption, type OrderAddonCheckboxOptionJson } from './OrderAddonCheckboxOption';

export interface OrderUpsellingJson {
  readonly name?: string | null;
  readonly options: readonly OrderAddonCheckboxOptionJson[];
}

/** Add-ons under their heading. */
export interface AddonSection {
  readonly title: string;
  readonly data: readonly OrderAddonCheckboxOption[];
}

/** The one group of add-ons that are products of their own. */
export class OrderUpselling {
  readonly name: OrderUpsellingJson['name'];
  readonly options: readonly OrderAddonCheckboxOption[];

  /** The shop may leave out what it doesn't sell. */
  constructor(json: Partial<OrderUpsellingJson> | null) {
    this.name = json?.name;
    this.options = readEach(json?.options, (option) => new OrderAddonCheckboxOption(option));
  }

  /** One section or none. A group without a name is never shown. */
  getMappedToSectionListByIds(ids: readonly string[]): AddonSection[] {
    const data = this.options.filter(({ key }) => ids.includes(key));
    return this.name && data.length ? [{ title: this.name, data }] : [];
  }

  toServerJSON(): OrderUpsellingJson {
    return { name: this.name, options: this.options.map((option) => option.toServerJSON()) };
  }
}
