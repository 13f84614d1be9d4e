// Cities of the explore map.
