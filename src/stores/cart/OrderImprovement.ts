/*
 * Turns a named group of add-on options into objects and back into JSON.
 */
import { readEach } from '@/common/readEach';
import { OrderAddonCheckboxOption, type OrderAddonCheckboxOptionJson } from './OrderAddonCheckboxOption';

export interface OrderImprovementJson {
  readonly name: string;
  readonly options: readonly OrderAddonCheckboxOptionJson[];
}

/** A group of add-ons. */
export class OrderImprovement {
  readonly name: string;
  readonly options: readonly OrderAddonCheckboxOption[];

  /**
   * Taking a null group apart throws; `Order` reads its groups through `readEach`, and its tests
   * expect such a group to be left out.
   */
  constructor({ name, options }: OrderImprovementJson) {
    this.name = name;
    this.options = readEach(options, (option) => new OrderAddonCheckboxOption(option));
  }

  toServerJSON(): OrderImprovementJson {
    return { name: this.name, options: this.options.map((option) => option.toServerJSON()) };
  }
}
