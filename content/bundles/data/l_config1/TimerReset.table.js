// Values of the day that are set back at a time.
