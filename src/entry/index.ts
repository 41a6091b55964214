import 'expo-router/entry';
import { prepareProcess } from './prepareProcess';

prepareProcess();
