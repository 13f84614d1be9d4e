// The main missions of the explore mode.
