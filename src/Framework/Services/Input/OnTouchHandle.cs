namespace Ferrox;

/// <summary>Called with the position of a finger or the mouse, measured from the lower left of the screen.</summary>
public delegate void OnTouchHandle(float x, float y);
