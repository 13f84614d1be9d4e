namespace Pavik.Desktop;

/// <summary>Thrown when the game cannot start or go on; the message tells the player what to do about it.</summary>
internal sealed class StartupException(string message) : Exception(message);
