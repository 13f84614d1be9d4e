namespace Ferrox;

/// <summary>Told when the last finger has left the screen.</summary>
public delegate void OnMulTouchEndHandle();
