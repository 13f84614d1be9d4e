namespace Ferrox;

/// <summary>Called when the last finger has left the screen.</summary>
public delegate void OnMulTouchEndHandle();
