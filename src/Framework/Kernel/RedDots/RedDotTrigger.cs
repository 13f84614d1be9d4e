namespace Ferrox.RedDot;

/// <summary>Marks a trigger class with its game and its kind of red dot. This game's triggers have the attribute <c>RedDot</c> instead.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RedDotTrigger(string gameName, int redDotType) : Attribute
{
    public string GameName { get; } = gameName;

    public int RedDotType { get; } = redDotType;
}
