// A template that is loaded ahead of the home scene and of every battle.
