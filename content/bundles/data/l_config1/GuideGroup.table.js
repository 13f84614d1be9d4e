// The guides for new players and what starts them.
