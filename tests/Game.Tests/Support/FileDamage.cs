namespace Pavik.Game.Tests;

/// <summary>Kinds of damage to a file of the game's content.</summary>
public enum FileDamage
{
    Missing,
    Empty,
    Corrupted,
}
