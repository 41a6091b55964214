import { View } from 'react-native';

export const BlankStepScreen = () => <View testID="BlankStepScreen" style={{ flex: 1 }} />;
