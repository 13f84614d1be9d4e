namespace Ferrox;

/// <summary>Told of all held keys in the order in which they went down.</summary>
public delegate void OnKeyHoldHandle(List<string> keys);
