namespace Ferrox;

/// <summary>Called with the fingers on the screen. The list may only be used during the call.</summary>
public delegate void OnMulTouchHandle(int count, List<MulTouchData> touches);
