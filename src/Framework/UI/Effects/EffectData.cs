namespace Ferrox;

/// <summary>One effect of the game: its template, and how it behaves.</summary>
public sealed class EffectData : BaseConfig
{
    public int id;
    public EffectType type;

    /// <summary>The template's name in the folder of its kind.</summary>
    public string res = "";

    /// <summary>In scaled seconds; without any, the effect lives until it is closed.</summary>
    public double duration;

    public override object UniqueID => id;
}
