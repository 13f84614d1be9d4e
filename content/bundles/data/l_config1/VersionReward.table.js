// Rewards for a new version of the game.
