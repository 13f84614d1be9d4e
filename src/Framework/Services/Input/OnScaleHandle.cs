namespace Ferrox;

/// <summary>Called with how far a pinch or the mouse wheel zooms; positive values zoom in.</summary>
public delegate void OnScaleHandle(float delta);
