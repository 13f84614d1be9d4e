namespace Proj_pavik;

/// <summary>A window that shows a loading step when it first opens.</summary>
public sealed class UINeedLoadInfo : ConfigRow
{
    /// <summary>The class's full name.</summary>
    public string UIName = "";
}
