namespace Ferrox;

/// <summary>Called with all held keys, in the order in which they were pressed.</summary>
public delegate void OnKeyHoldHandle(List<string> keys);
