// The ranks of wingmen and what they add.
