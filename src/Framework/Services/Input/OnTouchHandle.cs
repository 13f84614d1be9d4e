namespace Ferrox;

/// <summary>Told where on the screen a finger or the mouse is, from the lower left.</summary>
public delegate void OnTouchHandle(float x, float y);
