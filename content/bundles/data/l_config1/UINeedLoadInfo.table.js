// A window that shows a loading step when it first opens.
