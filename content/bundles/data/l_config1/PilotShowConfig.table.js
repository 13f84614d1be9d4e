// The pilots as the crew's screen shows them.
