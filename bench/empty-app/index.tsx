import { Text } from 'react-native';

/** What the same tools make of an app that does nothing: the measure for our own start. */
export default function Empty() {
  return <Text>Empty</Text>;
}
