// A face that a side of a survival battle shows.
