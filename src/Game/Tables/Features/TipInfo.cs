namespace Proj_pavik;

/// <summary>A tip on the loading screen.</summary>
public sealed class TipInfo : ConfigRow
{
    /// <summary>The key of a localised text.</summary>
    public string tipText = "";
}
