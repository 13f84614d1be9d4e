namespace Proj_pavik;

/// <summary>A rank that all pilots of the player reach together, and its attributes.</summary>
public sealed class PilotGroupRank : ConfigRow
{
    /// <summary>1 for ranks that depend on the stars of all pilots, 2 for ranks that depend on their levels.</summary>
    public int Type;

    public int Num;

    /// <summary>The attributes that the rank adds: "attribute_amount", joined by ",".</summary>
    public string Attribute = "";
}
