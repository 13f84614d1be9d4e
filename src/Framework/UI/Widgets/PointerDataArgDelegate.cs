namespace Ferrox;

/// <summary>Takes the value that was given with the callback, and what the pointer did.</summary>
public delegate void PointerDataArgDelegate(object? arg, PointerEvent pointer);
