// Faces that the sides of a survival battle show.
