// The ranks of ships and what they add.
