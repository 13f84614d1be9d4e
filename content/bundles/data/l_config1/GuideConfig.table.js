// The steps of the guides.
