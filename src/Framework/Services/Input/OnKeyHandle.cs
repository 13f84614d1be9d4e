namespace Ferrox;

/// <summary>Called with the name of a key, such as "Escape".</summary>
public delegate void OnKeyHandle(string key);
