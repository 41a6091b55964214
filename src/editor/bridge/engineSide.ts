/**
 * All of the editor that stands on the engine's code. It is loaded as one file: what two such files had in common, the
 * bundler would put into the one that the app starts with.
 */
export { Assets } from '@/editor/controllers/Assets';
export { Presentation } from '@/editor/presentation/Presentation';
export { Product } from '@/editor/project/Product';
export { ProductFamily } from '@/editor/project/ProductFamily';
export { Project } from '@/editor/project/Project';
export { EngineOperations } from './EngineOperations';
export { setUpEngine } from './setUpEngine';
