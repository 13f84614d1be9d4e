// A value of the day that is set back at a time.
