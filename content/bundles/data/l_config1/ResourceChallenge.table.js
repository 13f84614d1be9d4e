// The levels of the resource challenges.
