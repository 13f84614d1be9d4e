// One level of a resource challenge.
