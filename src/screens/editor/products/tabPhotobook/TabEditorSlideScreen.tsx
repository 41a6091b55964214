import { View } from 'react-native';

export const TabEditorSlideScreen = () => <View testID="TabEditorSlideScreen" style={{ flex: 1 }} />;
