import { type ImageJson, type ImageSource, readImage } from './ImageSource';

export interface DescriptionFieldJson {
  readonly name: string;
  readonly value: string;
  readonly image?: ImageJson | null;
  readonly icon?: ImageJson | null;
}

/** A line such as "Paper: matte". */
export class DescriptionField {
  readonly name: string;
  readonly value: string;
  readonly image: ImageSource | null;
  readonly icon: ImageSource | null;

  constructor({ name, value, image, icon }: DescriptionFieldJson) {
    this.name = name;
    this.value = value;
    this.image = readImage(image);
    this.icon = readImage(icon);
  }

  toServerJSON(): DescriptionFieldJson {
    const { name, value, image, icon } = this;
    return { name, value, image: image?.toServerJSON() ?? null, icon: icon?.toServerJSON() ?? null };
  }
}
