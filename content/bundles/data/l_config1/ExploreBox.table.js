// Treasure boxes of the explore mode.
