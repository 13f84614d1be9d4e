// The levels of the medal pass.
