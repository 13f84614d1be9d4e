// Events of the explore map.
