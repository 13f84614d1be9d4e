namespace Ferrox;

/// <summary>The kinds of effects; every other number in the table is a world effect from no folder of its own.</summary>
public enum EffectType
{
    UI,
    Fly,
    Line,
    World,
}
