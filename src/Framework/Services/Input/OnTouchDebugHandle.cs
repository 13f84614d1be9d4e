namespace Ferrox;

/// <summary>Told in words what a finger or the mouse did.</summary>
public delegate void OnTouchDebugHandle(string text);
