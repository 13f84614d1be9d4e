namespace Proj_pavik;

/// <summary>The ranks of ships and wingmen: slots are charged one by one, and once all are, the next rank can be bought.</summary>
public sealed class ShipRankControl : RichControlBase<ShipRankControl>
{
    // The ids of the rows have no room for more; a damaged save may name any number.
    private const int HighestRank = 99;

    private static PlayDataManager Store => PlayDataManager.Instance;

    public override void InitAfterLogin()
    {
        base.InitAfterLogin();
        CustomInit = true;
    }

    public int GetShipRankLevel(STRItemType kind, int id) => kind switch
    {
        STRItemType.PlayerShip => GetRank(StrConst.ShipRankLevel, id),
        STRItemType.WingMan => GetRank(StrConst.WingmanRankLevel, id),
        _ => 1,
    };

    /// <summary>How many slots of the rank are charged.</summary>
    public int GetShipSlotLevel(STRItemType kind, int id) => kind switch
    {
        STRItemType.PlayerShip => Store.GetData(StrConst.ShipSlotLevel + id),
        STRItemType.WingMan => Store.GetData(StrConst.WingmanSlotLevel + id),
        _ => 0,
    };

    public void SetShipRankLevel(STRItemType kind, int id, int level) => Set(kind, StrConst.ShipRankLevel, StrConst.WingmanRankLevel, id, level);

    public void SetShipSlotLevel(STRItemType kind, int id, int level) => Set(kind, StrConst.ShipSlotLevel, StrConst.WingmanSlotLevel, id, level);

    public PlayerRankUp? GetCurPlayerRankUp(int shipId) => GetRow(STRItemType.PlayerShip, shipId, GetShipRankLevel(STRItemType.PlayerShip, shipId)) as PlayerRankUp;

    public WingmanRankUp? GetCurWmRankUp(int wingmanId) => GetRow(STRItemType.WingMan, wingmanId, GetShipRankLevel(STRItemType.WingMan, wingmanId)) as WingmanRankUp;

    /// <summary>No slot of the rank is left to charge.</summary>
    public bool IsSlotMax(STRItemType kind, int id) => GetShipSlotLevel(kind, id) >= GetShipSlotProps(kind, id).Length;

    /// <summary>There is no further rank.</summary>
    public bool IsLevelMax(STRItemType kind, int id) => GetRow(kind, id, GetShipRankLevel(kind, id) + 1) is null;

    /// <summary>The highest rank that it can reach.</summary>
    public int GetShipMaxRankLevel(STRItemType kind, int id)
    {
        var level = GetShipRankLevel(kind, id);
        while (GetRow(kind, id, level + 1) is not null)
            level++;
        return level;
    }

    /// <summary>Charges the next slot, or else buys the next rank; false when there is none or the player cannot pay.</summary>
    public bool RankUpShipSlot(STRItemType kind, int id)
    {
        var isShip = kind == STRItemType.PlayerShip;
        var level = GetShipRankLevel(kind, id);
        if (GetRow(kind, id, level) is not { } row)
            return false;
        if (!IsSlotMax(kind, id))
        {
            if (!UserItemControl.I.TryUseItem(isShip ? ItemWay.消耗_战机超进化充能 : ItemWay.消耗_僚机超进化充能, row.ChargeConsume, showLack: true))
                return false;
            SetShipSlotLevel(kind, id, GetShipSlotLevel(kind, id) + 1);
            return true;
        }

        if (IsLevelMax(kind, id) || !UserItemControl.I.TryUseItem(isShip ? ItemWay.消耗_战机超进化进阶 : ItemWay.消耗_僚机超进化进阶, row.RankUpConsume, showLack: true))
            return false;
        SetShipRankLevel(kind, id, level + 1);
        SetShipSlotLevel(kind, id, 0);
        return true;
    }

    /// <summary>All slots of the rank, charged or not.</summary>
    public EquipmentProperties[] GetShipSlotProps(STRItemType kind, int id)
        => EquipmentProperties.ReadList(GetRow(kind, id, GetShipRankLevel(kind, id))?.SlotProp ?? "");

    /// <summary>What the charged slots of one of them give for ever.</summary>
    public EquipmentProperties[] GetShipRankProp(STRItemType kind, int id)
    {
        var reached = GetShipRankLevel(kind, id);
        var filled = Enumerable.Range(0, reached).SelectMany(level => EquipmentProperties.ReadList(GetRow(kind, id, level)?.SlotProp ?? ""));
        return SumUp(filled.Concat(GetShipSlotProps(kind, id).Take(GetShipSlotLevel(kind, id))));
    }

    /// <summary>What the charged slots of all of that kind give for ever.</summary>
    public EquipmentProperties[] GetAllShipRankProp(STRItemType kind) => kind switch
    {
        STRItemType.PlayerShip => [.. PlayerShipControl.I.GetAllShip().Keys.SelectMany(id => GetShipRankProp(kind, id))],
        STRItemType.WingMan => [.. WingmanDictionary.GetParamList().SelectMany(row => GetShipRankProp(kind, row.id))],
        _ => [],
    };

    /// <summary>How much of that attribute the charged slots give.</summary>
    public int GetPropValue(STRItemType kind, int id, EquipmentEnum attribute)
        => Array.Find(GetShipRankProp(kind, id), property => property.Key == attribute).Value;

    /// <summary>What the ranks that were reached give in battle; nothing when one of them is missing.</summary>
    public EquipmentProperties[] GetBattlePlayerRankProp(STRItemType kind, int id)
    {
        var rows = Enumerable.Range(0, GetShipRankLevel(kind, id) + 1).Select(level => GetRow(kind, id, level)).ToArray();
        return rows.Contains(null) ? [] : SumUp(rows.SelectMany(static row => EquipmentProperties.ReadList(row!.BreakProp)));
    }

    /// <summary>What the next rank will give in battle; an empty one when it gives nothing.</summary>
    public EquipmentProperties GetNextLevelProp(STRItemType kind, int id)
        => EquipmentProperties.ReadList(GetRow(kind, id, GetShipRankLevel(kind, id) + 1)?.BreakProp ?? "").FirstOrDefault();

    /// <summary>Everything that its ranks can give in battle, with the amounts of those that were reached.</summary>
    public EquipmentProperties[] GetAllPropertiesByNowLevel(STRItemType kind, int id)
    {
        var reached = GetShipRankLevel(kind, id);
        return SumUp(
            from level in Enumerable.Range(0, GetShipMaxRankLevel(kind, id) + 1)
            from property in EquipmentProperties.ReadList(GetRow(kind, id, level)?.BreakProp ?? "")
            select property with { Value = level <= reached ? property.Value : 0 });
    }

    private static int GetRank(string key, int id) => Math.Clamp(Store.GetData(key + id), 0, HighestRank);

    private static void Set(STRItemType kind, string shipKey, string wingmanKey, int id, int value)
    {
        if (kind is STRItemType.PlayerShip or STRItemType.WingMan)
            Store.SetData((kind == STRItemType.PlayerShip ? shipKey : wingmanKey) + id, value);
    }

    private static RankUp? GetRow(STRItemType kind, int id, int level) => kind switch
    {
        STRItemType.PlayerShip when PlayerRankUpDictionary.Contain(id + 100 * level) => PlayerRankUpDictionary.GetParam(id + 100 * level),
        STRItemType.WingMan when WingmanRankUpDictionary.Contain(id * 10000 + level) => WingmanRankUpDictionary.GetParam(id * 10000 + level),
        _ => null,
    };

    // In the order in which the attributes first came.
    private static EquipmentProperties[] SumUp(IEnumerable<EquipmentProperties> properties)
        => [.. properties.GroupBy(static one => one.Key).Select(static same => new EquipmentProperties(same.Key, (int)same.Sum(static one => (long)one.Value), 1))];
}
