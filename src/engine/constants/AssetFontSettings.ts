export class AssetFontSettings {
  static defaultFontFamily = 'Open Sans';
}
