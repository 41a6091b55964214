import { View } from 'react-native';

export const TabPhotobookEditor = () => <View testID="TabPhotobookEditor" style={{ flex: 1 }} />;
