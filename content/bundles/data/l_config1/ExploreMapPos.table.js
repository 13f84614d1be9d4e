// Where the points of the explore map lie.
