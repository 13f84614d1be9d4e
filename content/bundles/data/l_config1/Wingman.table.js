// The wingmen.
