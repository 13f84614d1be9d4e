// The fields of the activity wheel.
