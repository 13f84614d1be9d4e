// Rewards of the explore mode that take time.
