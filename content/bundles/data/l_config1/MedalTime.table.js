// The seasons of the medal pass.
