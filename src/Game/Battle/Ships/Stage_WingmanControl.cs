namespace Proj_pavik;

/// <summary>The wingman of the battle.</summary>
[StandIn("ships in battle")]
public sealed class Stage_WingmanControl : IStageSingle
{
    /// <summary>Its row by stars; 0 for none.</summary>
    public int wingmanStarProID { get; private set; }

    public void ReInit() { }

    public void Release() { }
}
