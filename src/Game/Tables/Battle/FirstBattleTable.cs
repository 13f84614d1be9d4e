namespace Proj_pavik;

/// <summary>A copy of a row from one of the large tables. <see cref="BigTableCollector"/> has recorded it during a battle.</summary>
public sealed class FirstBattleTable : ConfigRow
{
    /// <summary>The table of the row: 1 for enemies, 2 for teams, 3 for stages, 4 for weapons.</summary>
    public int JType;

    /// <summary>The row as compressed JSON.</summary>
    public string json = "";
}
