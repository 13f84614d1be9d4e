namespace Ferrox.RedDot;

/// <summary>Marks a trigger class with the game it belongs to and the kind of red dot it decides. This game's triggers bear the mark <c>RedDot</c> instead.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RedDotTrigger(string gameName, int redDotType) : Attribute
{
    public string GameName { get; } = gameName;

    public int RedDotType { get; } = redDotType;
}
