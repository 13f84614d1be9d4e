namespace Ferrox;

/// <summary>A programming error against the framework; callers do not catch it.</summary>
public sealed class FerroxException(string message) : Exception(message);
