/*
 * Sets up one layout generator with a fixed mix of collage kinds and hands it out ready for use.
 * Everything is registered in the constructor. Each registration sets how many collages a kind
 * contributes and how strongly its errors count, which is how tilted collages get their advantage
 * over upright ones.
 */
import { FitPhotoCollageLayoutGenerator } from '@/engine/smart/collages/FitPhotoCollageLayoutGenerator';
import { GenerateFitPhotoCollageStrategy } from '@/engine/smart/collages/GenerateFitPhotoCollageStrategy';
import { GenerateRotatedPhotoCollageStrategy } from '@/engine/smart/collages/GenerateRotatedPhotoCollageStrategy';
import { GenerateSquarePhotoCollageStrategy } from '@/engine/smart/collages/GenerateSquarePhotoCollageStrategy';
import { RotatedPhotoCollageLayoutGenerator } from '@/engine/smart/collages/RotatedPhotoCollageLayoutGenerator';
import { SignaturedPhotoCollageLayoutGenerator } from '@/engine/smart/collages/SignaturedPhotoCollageLayoutGenerator';
import { SquarePhotoCollageLayoutGenerator } from '@/engine/smart/collages/SquarePhotoCollageLayoutGenerator';
import { DynamicLayoutGenerator } from './DynamicLayoutGenerator';
import { QuantityOfGeneratedLayouts } from './PhotoCollagesQuantityCalculator';

const { MIDDLE, MIN } = QuantityOfGeneratedLayouts;

/** The kinds of collages that a smart book is made of. */
export class SmartDynamicLayoutGenerator {
  private readonly layoutGenerator = new DynamicLayoutGenerator();

  /** A theme of tilted photos wants collages of tilted photos; upright ones are its last resort. */
  constructor({ shouldGenerateOnlyCollagesWithRotations = false } = {}) {
    const generator = this.layoutGenerator;
    const onlyRotated = shouldGenerateOnlyCollagesWithRotations;
    // Functions rather than shared objects, so that each registration gets a strategy of its own.
    const fit = () => new GenerateFitPhotoCollageStrategy();
    const square = () => new GenerateSquarePhotoCollageStrategy();

    // An error of 0.5 counts as 0.75 when tilted photos are wanted, against 0.35 for a rotated
    // collage with the same error.
    generator.register(new FitPhotoCollageLayoutGenerator(), MIDDLE, onlyRotated ? 1.5 : 1);
    // With tilted photos wanted, these three are left out and five of the eight registrations
    // remain.
    if (!onlyRotated) {
      generator.register(new SquarePhotoCollageLayoutGenerator(), MIDDLE, 0.8);
      generator.register(new SignaturedPhotoCollageLayoutGenerator(), MIN, 1, fit());
      generator.register(new SignaturedPhotoCollageLayoutGenerator(), MIN, 1, square());
    }
    generator.register(new RotatedPhotoCollageLayoutGenerator(), MIDDLE, 0.7, square());
    generator.register(new RotatedPhotoCollageLayoutGenerator(), MIDDLE, 0.7, fit());
    // The rotated strategy wraps an upright one, so the signatured generator also yields tilted
    // collages, one for each base.
    for (const base of [square(), fit()]) {
      const strategy = new GenerateRotatedPhotoCollageStrategy(base);
      generator.register(new SignaturedPhotoCollageLayoutGenerator(), MIN, 0.95, strategy);
    }
  }

  getLayoutGenerator(): DynamicLayoutGenerator {
    return this.layoutGenerator;
  }
}
