import { View } from 'react-native';

export const CloseEditorConfirmationScreen = () => <View testID="CloseEditorConfirmationScreen" />;
