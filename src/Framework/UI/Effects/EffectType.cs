namespace Ferrox;

/// <summary>The kinds of effects. Any other number in the table means an effect in the world, whose template is in no subfolder.</summary>
public enum EffectType
{
    UI,
    Fly,
    Line,
    World,
}
