namespace Ferrox;

/// <summary>Thrown if the framework is used in a wrong way. It reports a programming error, so callers should not catch it.</summary>
public sealed class FerroxException(string message) : Exception(message);
