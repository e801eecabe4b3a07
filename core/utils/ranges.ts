// Whether a range lies within bounds, and how to move it there.
export interface NumberRange {
  min: number;
  max: number;
}

/** Which ends of a range lie outside the bounds. */
type RangeCheck = 'in_range' | 'min' | 'max' | 'min_max';

export const checkInRange = (range: NumberRange, bounds: NumberRange): RangeCheck => {
  const isMinOut = range.min < bounds.min || range.min >= bounds.max;
  const isMaxOut = range.max > bounds.max || range.max <= bounds.min;
  if (isMinOut && isMaxOut) return 'min_max';
  if (isMinOut) return 'min';
  return isMaxOut ? 'max' : 'in_range';
};

export const safeBoundRange = (
  range: NumberRange,
  bounds: NumberRange,
  check: RangeCheck,
  rejectEmpty = true,
): NumberRange => {
  const repaired = {
    min: check === 'min' || check === 'min_max' ? bounds.min : range.min,
    max: check === 'max' || check === 'min_max' ? bounds.max : range.max,
  };
  return rejectEmpty && repaired.min === repaired.max ? { ...bounds } : repaired;
};
