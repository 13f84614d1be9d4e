namespace Ferrox;

/// <summary>Called with the argument that was given together with the callback, and with the pointer event.</summary>
public delegate void PointerDataArgDelegate(object? arg, PointerEvent pointer);
