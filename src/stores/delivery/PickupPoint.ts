/**
 * Holds one pickup point in two shapes: plain JSON, as exchanged with the shop and the device, and
 * a class with the texts shown for it. The constructor copies the JSON field by field and takes
 * the mark of being chosen separately, so toServerJSON can hand back the same fields without that
 * mark.
 */
export interface PickupPointJson {
  readonly id: number | string;
  readonly symbol: string;
  readonly name: string;
  readonly street: string | null;
  readonly city: string;
  readonly postCode: string | null;
  readonly country: string;
  readonly region: string;
  readonly description: string;
  readonly latitude: number;
  readonly longitude: number;
}

/** A place where parcels wait. Nothing observes it: whoever chooses one replaces the list that holds it. */
export class PickupPoint {
  readonly id: PickupPointJson['id'];
  readonly symbol: string;
  readonly name: string;
  readonly street: string | null;
  readonly city: string;
  readonly postCode: string | null;
  readonly country: string;
  readonly region: string;
  readonly description: string;
  readonly latitude: number;
  readonly longitude: number;

  constructor(
    json: PickupPointJson,
    public isChosen: boolean,
  ) {
    this.id = json.id;
    this.symbol = json.symbol;
    this.name = json.name;
    this.street = json.street;
    this.city = json.city;
    this.postCode = json.postCode;
    this.country = json.country;
    this.region = json.region;
    this.description = json.description;
    this.latitude = json.latitude;
    this.longitude = json.longitude;
  }

  get title(): string {
    // Null and empty parts drop out, so no stray comma or empty brackets remain. Without a street,
    // "Flower shop" in 30-001 Kraków reads "Flower shop (30-001 Kraków)".
    const place = [this.street, this.cityWithPostCode].filter(Boolean).join(', ');
    return place ? `${this.name} (${place})` : this.name;
  }

  get cityWithPostCode(): string {
    return [this.postCode, this.city].filter(Boolean).join(' ');
  }

  setAsChosen(): void {
    this.isChosen = true;
  }

  /** Also the form in which the device remembers the point. */
  toServerJSON(): PickupPointJson {
    // Fields are picked by name, which keeps isChosen out of what is sent or remembered.
    const { id, symbol, name, street, city, postCode, country, region, description, latitude, longitude } = this;
    return { id, symbol, name, street, city, postCode, country, region, description, latitude, longitude };
  }
}
