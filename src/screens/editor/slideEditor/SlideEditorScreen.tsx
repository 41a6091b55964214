import { View } from 'react-native';

export const SlideEditorScreen = () => <View testID="SlideEditorScreen" style={{ flex: 1 }} />;
