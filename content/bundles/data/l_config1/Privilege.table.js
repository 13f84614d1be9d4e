// What members are allowed more than others.
