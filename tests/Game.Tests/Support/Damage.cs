namespace Pavik.Game.Tests;

/// <summary>What may happen to a file of the content.</summary>
public enum Damage
{
    Missing,
    Empty,
    Inside,
}
