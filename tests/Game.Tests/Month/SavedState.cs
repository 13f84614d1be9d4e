using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>All that is counted of a player, by name: what he has, what he has taken, and how far he has come.</summary>
internal sealed class SavedState
{
    private const string Had = "has ";
    private const string Pieces = "pieces of equipment";

    private readonly CloudSaveManager.CloudData_Save record;

    // The stores go on with theirs.
    private readonly (long Id, int Claim)[] letters;

    private SavedState(CloudSaveManager.CloudData_Save record)
        => (this.record, letters) = (record, [.. (record.tempData?.userMailData ?? []).Select(static letter => (letter.id, letter.claim_state))]);

    // Most states are never asked for it.
    private Dictionary<string, long> Counts => field ??= Count();

    /// <summary>As the player is now.</summary>
    public static SavedState Read() => new(new CloudSaveManager.CloudData_Save
    {
        userData = UserDataManager.Instance.OnSave(),
        tempData = TempDataManager.Instance.OnSave(),
        playData = PlayDataManager.Instance.OnSave(),
        dailyData = DailyDataManager.Instance.OnSave(),
        setData = SetDataManager.Instance.OnSave(),
    });

    /// <summary>As a save has him; nothing before the first one.</summary>
    public static SavedState Read(string save) => new(CloudSaveManager.CloudData_Save.Create(save) ?? new());

    /// <summary>Each as "name: here, there".</summary>
    public List<string> FindDifferences(SavedState other)
        => [.. Counts.Keys.Union(other.Counts.Keys).Where(name => Get(name) != other.Get(name)).Select(name => $"{name}: {Get(name)}, {other.Get(name)}")];

    /// <summary>What the player had here and has no more there, written alike.</summary>
    public IEnumerable<string> FindLosses(SavedState later)
        => Counts.Where(count => count.Key.StartsWith(Had, StringComparison.Ordinal) && count.Value > later.Get(count.Key)).Select(count => $"{count.Key}: {count.Value}, {later.Get(count.Key)}");

    private long Get(string name) => Counts.GetValueOrDefault(name);

    private Dictionary<string, long> Count()
    {
        var counts = new Dictionary<string, long>();
        foreach (var (register, entries) in ((string, List<stringIntKV>?)[])[("play", record.playData?.stringIntKVList), ("day", record.dailyData?.stringIntKVList), ("chosen", record.setData?.stringIntKVList)])
            foreach (var entry in entries ?? [])
                counts[$"{register} {entry.n}"] = entry.v;
        foreach (var (id, claim) in letters)
            counts[$"letter {id}"] = claim;

        foreach (var item in record.userData?.userItem_EncryptList ?? [])
            Have($"item {item.ID}", item.Num);
        foreach (var ship in record.userData?.userShipList ?? [])
            Have($"ship {ship.ShipID}", 1);
        foreach (var pilot in record.userData?.userPilotDataList ?? [])
            Have($"pilot {pilot.PilotID}", 1);
        foreach (var row in WingmanDictionary.GetParamList())
            Have($"wingman {row.id}", counts.ContainsKey($"chosen WingmanLevel_{row.id}") ? 1 : 0);
        Have(Pieces, record.userData?.userEquipmentDataList?.Length ?? 0);

        // What waits is his as well, and counts as what it is once it is taken.
        foreach (var reward in record.tempData?.userTempPackageList ?? [])
            Have(NameOf(reward.mItemID, reward.mWingmanID), reward.mItemNum);
        // For so many boxes, until the shop opens.
        if (counts.GetValueOrDefault($"play {StrConst.EquipmentBoxPorgressRewardID}") is not 0 and var thanks)
            Have(NameOf((int)thanks, 0), counts[$"play {StrConst.EquipmentBoxPorgressRewardNum}"]);
        return counts;

        void Have(string? name, long count)
        {
            if (name is not null)
                counts[Had + name] = counts.GetValueOrDefault(Had + name) + count;
        }
    }

    // None for what only has an effect.
    private static string? NameOf(int item, int somebody) => STRItemDictionary.GetParam(item) switch
    {
        { AutoConsume: true } => null,
        { Type: STRItemType.ChangeToEquipment } => Pieces,
        { Type: STRItemType.PlayerShip } => $"ship {PlayerShipDictionary.GetParam(somebody)?.ShipID}",
        { Type: STRItemType.PilotPlayer } => $"pilot {somebody}",
        { Type: STRItemType.WingMan } => $"wingman {somebody}",
        _ => $"item {item}",
    };
}
