// Rewards for the points of the first seven days.
