// Milestones on a player's way through the game.
