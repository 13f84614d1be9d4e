// The levels of the infinity ladder.
