namespace Proj_pavik;

/// <summary>What all pilots together have reached.</summary>
public sealed class PilotGroupRank : ConfigRow
{
    /// <summary>1 for their stars, 2 for their levels.</summary>
    public int Type;

    public int Num;

    /// <summary>"attribute_amount", joined by ",".</summary>
    public string Attribute = "";
}
