using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Gives tables the rows that a test needs.</summary>
internal static class TestRows
{
    public static void AddRows<TLoader, TRow>(TableDictionary<TLoader, TRow> table, params string[] rows)
        where TLoader : TableDictionary<TLoader, TRow>, new()
        where TRow : ConfigRow, new()
        => Array.ForEach(rows, table.TempInit);

    /// <summary>Adds this number of the item to the player's bag.</summary>
    public static void GiveToPlayer(this int item, int count) => UserItemControl.I.OnlyAddItem(item, count);
}
