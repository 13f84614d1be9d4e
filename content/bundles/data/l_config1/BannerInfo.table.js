// Banners of the home screen.
