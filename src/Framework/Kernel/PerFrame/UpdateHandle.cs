namespace Ferrox;

/// <summary>A callback for <see cref="UpdateManager"/>. Two callbacks are equal if they call the same method of the same object.</summary>
public delegate void UpdateHandle();
