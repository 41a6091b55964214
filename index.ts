// The first file that runs in every process.
import './src/entry';
