/*
 * Wraps the server's data of a bought product, with an empty name where none is given, and returns
 * that same object for saving.
 */
import type { ProductData } from '@/engine/model/product/ProductData';

/** The bought configuration of the product family. */
export class Product {
  readonly id: string | undefined;
  readonly displayName: string;

  constructor(private readonly originalJson?: ProductData | null) {
    this.id = originalJson?.id;
    this.displayName = originalJson?.displayName ?? '';
  }

  toServerJSON(): ProductData | undefined {
    return this.originalJson ?? undefined;
  }
}
