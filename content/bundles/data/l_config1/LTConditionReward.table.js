// Offers that appear when something happens to the player.
