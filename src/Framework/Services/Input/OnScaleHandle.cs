namespace Ferrox;

/// <summary>Told how far a pinch or the mouse wheel wants to zoom; positive is nearer.</summary>
public delegate void OnScaleHandle(float delta);
