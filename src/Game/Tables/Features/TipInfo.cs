namespace Proj_pavik;

/// <summary>A tip on the loading screen.</summary>
public sealed class TipInfo : ConfigRow
{
    /// <summary>A text's key.</summary>
    public string tipText = "";
}
