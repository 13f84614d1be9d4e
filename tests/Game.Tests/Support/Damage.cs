namespace Pavik.Game.Tests;

/// <summary>Kinds of damage to a file of the game's content.</summary>
public enum Damage
{
    Missing,
    Empty,
    Inside,
}
