// Points of the explore map and what can happen there.
