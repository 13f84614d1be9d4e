namespace Ferrox;

/// <summary>A row of the effect table: the effect's template and settings.</summary>
public sealed class EffectData : BaseConfig
{
    public int id;
    public EffectType type;

    /// <summary>The name of the template. Its folder depends on the kind of the effect.</summary>
    public string res = "";

    /// <summary>The duration in scaled seconds; 0 means that the effect stays until it is closed.</summary>
    public double duration;

    public override object UniqueID => id;
}
