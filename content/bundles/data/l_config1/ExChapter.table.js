// Chapters of the explore mode.
