// The levels of the ship's eight slots.
