// People of the explore mode.
