// Rewards for time spent in the game.
