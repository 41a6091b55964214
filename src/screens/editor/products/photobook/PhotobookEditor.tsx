import { View } from 'react-native';

export const PhotobookEditor = () => <View testID="PhotobookEditor" style={{ flex: 1 }} />;
