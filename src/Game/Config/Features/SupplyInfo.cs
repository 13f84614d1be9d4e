namespace Proj_pavik;

/// <summary>A kind of supply box.</summary>
public sealed class SupplyInfo : ConfigRow
{
    /// <summary>The mission that opens it.</summary>
    public int limitLevel;
}
