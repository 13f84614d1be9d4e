// Rewards of the medal pass.
