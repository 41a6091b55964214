import { View } from 'react-native';

export const ImageActionsScreen = () => <View testID="ImageActionsScreen" style={{ flex: 1 }} />;
