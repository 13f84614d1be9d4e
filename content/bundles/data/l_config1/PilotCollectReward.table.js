// Rewards for a number of pilots.
