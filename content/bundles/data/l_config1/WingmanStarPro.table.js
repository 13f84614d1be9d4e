// The wingmen at each of their stars.
