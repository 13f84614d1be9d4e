namespace Pavik.Desktop;

/// <summary>The game cannot be shown here; the message says what to do about it.</summary>
internal sealed class StartFailure(string message) : Exception(message);
