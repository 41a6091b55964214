/** Base of the engine's exchangeable modules, which the set-up builds and keeps in `SG`. */
export class YolModule {}
