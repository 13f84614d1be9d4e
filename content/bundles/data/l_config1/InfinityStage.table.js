// A difficulty of the infinity mode.
