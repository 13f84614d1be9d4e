namespace Proj_pavik;

/// <summary>A captured row of one of the large tables.</summary>
public sealed class FirstBattleTable : ConfigRow
{
    /// <summary>1 for enemies, 2 for teams, 3 for stages, 4 for weapons.</summary>
    public int JType;

    /// <summary>Compressed.</summary>
    public string json = "";
}
