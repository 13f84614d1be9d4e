using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>A player's state as counts by name: possessions, rewards taken and progress.</summary>
internal sealed class SavedState
{
    private const string OwnedPrefix = "has ";
    private const string EquipmentName = "pieces of equipment";

    private readonly CloudSaveManager.CloudData_Save record;

    // The letters are copied, because the game goes on changing the originals.
    private readonly (long Id, int Claim)[] mailClaims;

    private SavedState(CloudSaveManager.CloudData_Save record)
        => (this.record, mailClaims) = (record, [.. (record.tempData?.userMailData ?? []).Select(static letter => (letter.id, letter.claim_state))]);

    // Counted only when needed, because most states are never compared.
    private Dictionary<string, long> Counts => field ??= CountAll();

    /// <summary>The player's state now.</summary>
    public static SavedState CaptureCurrent() => new(new CloudSaveManager.CloudData_Save
    {
        userData = UserDataManager.Instance.OnSave(),
        tempData = TempDataManager.Instance.OnSave(),
        playData = PlayDataManager.Instance.OnSave(),
        dailyData = DailyDataManager.Instance.OnSave(),
        setData = SetDataManager.Instance.OnSave(),
    });

    /// <summary>Reads the player's state from the text of a save. Before the first save, the state is empty.</summary>
    public static SavedState ParseSave(string save) => new(CloudSaveManager.CloudData_Save.Create(save) ?? new());

    /// <summary>Lists the differences, each as "name: value in this state, value in the other state".</summary>
    public List<string> FindDifferences(SavedState other)
    {
        var changedNames = Counts.Keys.Union(other.Counts.Keys).Where(name => GetCount(name) != other.GetCount(name));
        return [.. changedNames.Select(name => $"{name}: {GetCount(name)}, {other.GetCount(name)}")];
    }

    /// <summary>Lists the things of which the player has fewer in the later state, each as "name: number now, number later".</summary>
    public IEnumerable<string> FindLostItems(SavedState later)
        => Counts.Where(count => count.Key.StartsWith(OwnedPrefix, StringComparison.Ordinal) && count.Value > later.GetCount(count.Key))
            .Select(count => $"{count.Key}: {count.Value}, {later.GetCount(count.Key)}");

    private long GetCount(string name) => Counts.GetValueOrDefault(name);

    private Dictionary<string, long> CountAll()
    {
        var counts = new Dictionary<string, long>();
        (string, List<stringIntKV>?)[] registers =
        [
            ("play", record.playData?.stringIntKVList),
            ("day", record.dailyData?.stringIntKVList),
            ("chosen", record.setData?.stringIntKVList),
        ];
        foreach (var (register, entries) in registers)
            foreach (var entry in entries ?? [])
                counts[$"{register} {entry.n}"] = entry.v;
        foreach (var (id, claim) in mailClaims)
            counts[$"letter {id}"] = claim;

        foreach (var item in record.userData?.userItem_EncryptList ?? [])
            AddOwned($"item {item.ID}", item.Num);
        foreach (var ship in record.userData?.userShipList ?? [])
            AddOwned($"ship {ship.ShipID}", 1);
        foreach (var pilot in record.userData?.userPilotDataList ?? [])
            AddOwned($"pilot {pilot.PilotID}", 1);
        foreach (var row in WingmanDictionary.GetParamList())
            AddOwned($"wingman {row.id}", counts.ContainsKey($"chosen WingmanLevel_{row.id}") ? 1 : 0);
        AddOwned(EquipmentName, record.userData?.userEquipmentDataList?.Length ?? 0);

        // Rewards that wait to be taken belong to the player, too. They are counted as the items that the player will get.
        foreach (var reward in record.tempData?.userTempPackageList ?? [])
            AddOwned(GetCountedItemName(reward.mItemID, reward.mWingmanID), reward.mItemNum);
        // The reward for having opened many boxes also belongs to the player, though it waits until the shop opens.
        if (counts.GetValueOrDefault($"play {StrConst.EquipmentBoxPorgressRewardID}") is not 0 and var thanks)
            AddOwned(GetCountedItemName((int)thanks, 0), counts[$"play {StrConst.EquipmentBoxPorgressRewardNum}"]);
        return counts;

        void AddOwned(string? name, long count)
        {
            if (name is not null)
                counts[OwnedPrefix + name] = counts.GetValueOrDefault(OwnedPrefix + name) + count;
        }
    }

    // Returns the name under which an item is counted, or null if the item is used up at once and only has an effect.
    private static string? GetCountedItemName(int item, int somebody) => STRItemDictionary.GetParam(item) switch
    {
        { AutoConsume: true } => null,
        { Type: STRItemType.ChangeToEquipment } => EquipmentName,
        { Type: STRItemType.PlayerShip } => $"ship {PlayerShipDictionary.GetParam(somebody)?.ShipID}",
        { Type: STRItemType.PilotPlayer } => $"pilot {somebody}",
        { Type: STRItemType.WingMan } => $"wingman {somebody}",
        _ => $"item {item}",
    };
}
