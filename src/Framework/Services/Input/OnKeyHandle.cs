namespace Ferrox;

/// <summary>Told of one key by its name, such as "Escape".</summary>
public delegate void OnKeyHandle(string key);
