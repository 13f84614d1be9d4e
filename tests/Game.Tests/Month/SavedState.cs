using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>All that is counted of a player, by name: what he has, what he has taken, and how far he has come.</summary>
internal sealed class SavedState
{
    private readonly Dictionary<string, long> counts = [];

    private SavedState()
    {
        foreach (var (item, count) in Purse.Count())
            counts[$"item {item}"] = count;
        foreach (var (register, entries) in ((string, List<stringIntKV>?)[])[("play", PlayDataManager.Instance.OnSave().stringIntKVList), ("day", DailyDataManager.Instance.OnSave().stringIntKVList)])
            foreach (var entry in entries ?? [])
                counts[$"{register} {entry.n}"] = entry.v;
        // What waits to be seen counts as had above, so it counts as taken here, too.
        foreach (var package in TempDataManager.Instance.GetMyTempPackages())
            if (package.mSTRItem is { NoteGet: true, Type: not (STRItemType.ChangeToEquipment or STRItemType.PlayerShip or STRItemType.WingMan or STRItemType.PilotPlayer) })
                counts[$"play A_GetItem_{package.mItemID}"] = Get($"play A_GetItem_{package.mItemID}") + package.mItemNum;
    }

    public static SavedState Read() => new();

    /// <summary>Each as "name: here, there".</summary>
    public List<string> FindDifferences(SavedState other)
        => [.. counts.Keys.Union(other.counts.Keys).Where(name => Get(name) != other.Get(name)).Select(name => $"{name}: {Get(name)}, {other.Get(name)}")];

    private long Get(string name) => counts.GetValueOrDefault(name);
}
