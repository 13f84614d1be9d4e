// The fields of the lucky wheel.
