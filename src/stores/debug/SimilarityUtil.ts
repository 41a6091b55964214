const bitsOfDigit = 4;

const countBits = (value: number): number => (value ? (value & 1) + countBits(value >> 1) : 0);

export const SimilarityUtil = {
  /** How alike two photos look, by their feature hashes in hexadecimal digits: 1 for the same hash, 0 for its opposite. */
  calculateHammingDistance(first: string, second: string): number {
    const digits = Math.max(first.length, second.length);
    let different = 0;
    for (let index = 0; index < digits; index += 1) {
      different += countBits(Number.parseInt(first[index] ?? '0', 16) ^ Number.parseInt(second[index] ?? '0', 16));
    }
    return 1 - different / (digits * bitsOfDigit);
  },
};
