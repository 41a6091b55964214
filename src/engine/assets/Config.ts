/** A font family that comes with the app. A file is named as the platform names the face that it holds. */
export interface FontFamilyFiles {
  familyName: string;
  regularFontFileName?: string;
  boldFontFileName?: string;
  italicFontFileName?: string;
  boldItalicFontFileName?: string;
}

export class Config {
  static readonly supportedFontFamilies: readonly FontFamilyFiles[] = [
    {
      familyName: 'Bariol',
      regularFontFileName: 'Bariol',
      boldFontFileName: 'Bariol-Bold',
      italicFontFileName: 'Bariol-Italic',
      boldItalicFontFileName: 'Bariol-BoldItalic',
    },
    { familyName: 'Caveat Brush', regularFontFileName: 'CaveatBrush-Regular' },
    { familyName: 'Cinzel', regularFontFileName: 'Cinzel-Regular', boldFontFileName: 'Cinzel-Bold' },
    {
      familyName: 'Comic Neue',
      regularFontFileName: 'ComicNeue-Regular',
      boldFontFileName: 'ComicNeue-Bold',
      italicFontFileName: 'ComicNeue-Italic',
      boldItalicFontFileName: 'ComicNeue-BoldItalic',
    },
    { familyName: 'Cookie', regularFontFileName: 'Cookie-Regular' },
    {
      familyName: 'Crimson Text',
      regularFontFileName: 'CrimsonText-Regular',
      boldFontFileName: 'CrimsonText-Bold',
      italicFontFileName: 'CrimsonText-Italic',
      boldItalicFontFileName: 'CrimsonText-BoldItalic',
    },
    {
      familyName: 'Fira Sans',
      regularFontFileName: 'FiraSans-Regular',
      boldFontFileName: 'FiraSans-Bold',
      italicFontFileName: 'FiraSans-Italic',
      boldItalicFontFileName: 'FiraSans-BoldItalic',
    },
    { familyName: 'Grand Hotel', regularFontFileName: 'GrandHotel-Regular' },
    { familyName: 'Great Vibes', regularFontFileName: 'GreatVibes-Regular' },
    {
      familyName: 'Lato',
      regularFontFileName: 'Lato-Regular',
      boldFontFileName: 'Lato-Bold',
      italicFontFileName: 'Lato-Italic',
      boldItalicFontFileName: 'Lato-BoldItalic',
    },
    {
      familyName: 'Lora',
      regularFontFileName: 'Lora-Regular',
      boldFontFileName: 'Lora-Bold',
      italicFontFileName: 'Lora-Italic',
      boldItalicFontFileName: 'Lora-BoldItalic',
    },
    {
      familyName: 'Montserrat',
      regularFontFileName: 'Montserrat-Regular',
      boldFontFileName: 'Montserrat-Bold',
      italicFontFileName: 'Montserrat-Italic',
      boldItalicFontFileName: 'Montserrat-BoldItalic',
    },
    {
      familyName: 'Old Standard TT',
      regularFontFileName: 'OldStandardTT-Regular',
      boldFontFileName: 'OldStandardTT-Bold',
      italicFontFileName: 'OldStandardTT-Italic',
    },
    {
      familyName: 'Open Sans',
      regularFontFileName: 'OpenSans-Regular',
      boldFontFileName: 'OpenSans-Bold',
      italicFontFileName: 'OpenSans-Italic',
      boldItalicFontFileName: 'OpenSans-BoldItalic',
    },
    {
      familyName: 'Poppins',
      regularFontFileName: 'Poppins-Regular',
      boldFontFileName: 'Poppins-Bold',
      italicFontFileName: 'Poppins-Italic',
      boldItalicFontFileName: 'Poppins-BoldItalic',
    },
    { familyName: 'Racing Sans One', regularFontFileName: 'RacingSansOne-Regular' },
    {
      familyName: 'Roboto',
      regularFontFileName: 'Roboto-Regular',
      boldFontFileName: 'Roboto-Bold',
      italicFontFileName: 'Roboto-Italic',
      boldItalicFontFileName: 'Roboto-BoldItalic',
    },
    { familyName: 'Space Mono', regularFontFileName: 'SpaceMono-Regular' },
    { familyName: 'Allura', regularFontFileName: 'Allura-Regular' },
    { familyName: 'Architects Daughter', regularFontFileName: 'ArchitectsDaughter-Regular' },
    {
      familyName: 'Bellota',
      regularFontFileName: 'Bellota-Regular',
      boldFontFileName: 'Bellota-Bold',
      italicFontFileName: 'Bellota-Italic',
      boldItalicFontFileName: 'Bellota-BoldItalic',
    },
    { familyName: 'Berkshire Swash', regularFontFileName: 'BerkshireSwash-Regular' },
    { familyName: 'Bree Serif', regularFontFileName: 'BreeSerif-Regular' },
    {
      familyName: 'Cinzel Decorative',
      regularFontFileName: 'CinzelDecorative-Regular',
      boldFontFileName: 'CinzelDecorative-Bold',
    },
    { familyName: 'Ewert', regularFontFileName: 'Ewert-Regular' },
    { familyName: 'Kaushan Script', regularFontFileName: 'KaushanScript-Regular' },
    {
      familyName: 'Lobster Two',
      regularFontFileName: 'LobsterTwo',
      boldFontFileName: 'LobsterTwo-Bold',
      italicFontFileName: 'LobsterTwo-Italic',
      boldItalicFontFileName: 'LobsterTwo-BoldItalic',
    },
    { familyName: 'Marcellus SC', regularFontFileName: 'MarcellusSC-Regular' },
    { familyName: 'Oregano', regularFontFileName: 'Oregano-Regular', italicFontFileName: 'Oregano-Italic' },
    { familyName: 'Play', regularFontFileName: 'Play-Regular', boldFontFileName: 'Play-Bold' },
    { familyName: 'Capsuula', regularFontFileName: 'Capsuula' },
    { familyName: 'HaginCaps', regularFontFileName: 'HaginCaps' },
    { familyName: 'Spinwerad', regularFontFileName: 'Spinwerad' },
    { familyName: 'TitilliumText', regularFontFileName: 'TitilliumText' },
  ];
}
