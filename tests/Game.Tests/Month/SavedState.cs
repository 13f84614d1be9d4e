using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>A player's state as counts by name: possessions, rewards taken and progress.</summary>
internal sealed class SavedState
{
    private const string Had = "has ";
    private const string Pieces = "pieces of equipment";

    private readonly CloudSaveManager.CloudData_Save record;

    // The letters are copied, because the game goes on changing the originals.
    private readonly (long Id, int Claim)[] letters;

    private SavedState(CloudSaveManager.CloudData_Save record)
        => (this.record, letters) = (record, [.. (record.tempData?.userMailData ?? []).Select(static letter => (letter.id, letter.claim_state))]);

    // Counted only when needed, because most states are never compared.
    private Dictionary<string, long> Counts => field ??= Count();

    /// <summary>The player's state now.</summary>
    public static SavedState Read() => new(new CloudSaveManager.CloudData_Save
    {
        userData = UserDataManager.Instance.OnSave(),
        tempData = TempDataManager.Instance.OnSave(),
        playData = PlayDataManager.Instance.OnSave(),
        dailyData = DailyDataManager.Instance.OnSave(),
        setData = SetDataManager.Instance.OnSave(),
    });

    /// <summary>Reads the player's state from the text of a save. Before the first save, the state is empty.</summary>
    public static SavedState Read(string save) => new(CloudSaveManager.CloudData_Save.Create(save) ?? new());

    /// <summary>Lists the differences, each as "name: value in this state, value in the other state".</summary>
    public List<string> FindDifferences(SavedState other)
        => [.. Counts.Keys.Union(other.Counts.Keys).Where(name => Get(name) != other.Get(name)).Select(name => $"{name}: {Get(name)}, {other.Get(name)}")];

    /// <summary>Lists the things of which the player has fewer in the later state, each as "name: number now, number later".</summary>
    public IEnumerable<string> FindLosses(SavedState later)
        => Counts.Where(count => count.Key.StartsWith(Had, StringComparison.Ordinal) && count.Value > later.Get(count.Key))
            .Select(count => $"{count.Key}: {count.Value}, {later.Get(count.Key)}");

    private long Get(string name) => Counts.GetValueOrDefault(name);

    private Dictionary<string, long> Count()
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

        // Rewards that wait to be taken belong to the player, too. They are counted as the items that the player will get.
        foreach (var reward in record.tempData?.userTempPackageList ?? [])
            Have(NameOf(reward.mItemID, reward.mWingmanID), reward.mItemNum);
        // The reward for having opened many boxes also belongs to the player, though it waits until the shop opens.
        if (counts.GetValueOrDefault($"play {StrConst.EquipmentBoxPorgressRewardID}") is not 0 and var thanks)
            Have(NameOf((int)thanks, 0), counts[$"play {StrConst.EquipmentBoxPorgressRewardNum}"]);
        return counts;

        void Have(string? name, long count)
        {
            if (name is not null)
                counts[Had + name] = counts.GetValueOrDefault(Had + name) + count;
        }
    }

    // Returns the name under which an item is counted, or null if the item is used up at once and only has an effect.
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
