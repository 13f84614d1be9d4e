// Tasks of the activities around a ship's stars.
