// The difficulties of the infinity mode.
