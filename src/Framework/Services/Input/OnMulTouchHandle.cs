namespace Ferrox;

/// <summary>Told of several fingers; the list is the input manager's own and valid during the call.</summary>
public delegate void OnMulTouchHandle(int count, List<MulTouchData> touches);
