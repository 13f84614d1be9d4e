// The pilots at each of their stars.
