namespace Ferrox;

/// <summary>Called with a description of what a finger or the mouse did.</summary>
public delegate void OnTouchDebugHandle(string text);
