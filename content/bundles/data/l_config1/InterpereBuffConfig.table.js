// What players of survival battles can do to each other.
