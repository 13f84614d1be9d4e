namespace Proj_pavik;

/// <summary>The ranks of ships and wingmen. Each rank has slots that the player pays for one by one; after the last one, the next rank can be bought.</summary>
public sealed class ShipRankControl : RichControlBase<ShipRankControl>
{
    // The ids of the table rows leave room for 99 ranks. A damaged save may contain a higher number, so ranks are limited to 99.
    private const int MaxRank = 99;

    private static PlayDataManager PlayDataManager => PlayDataManager.Instance;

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

    /// <summary>How many slots of the present rank the player has paid for.</summary>
    public int GetShipSlotLevel(STRItemType kind, int id) => kind switch
    {
        STRItemType.PlayerShip => PlayDataManager.GetData(StrConst.ShipSlotLevel + id),
        STRItemType.WingMan => PlayDataManager.GetData(StrConst.WingmanSlotLevel + id),
        _ => 0,
    };

    public void SetShipRankLevel(STRItemType kind, int id, int level) => SaveLevel(kind, StrConst.ShipRankLevel, StrConst.WingmanRankLevel, id, level);

    public void SetShipSlotLevel(STRItemType kind, int id, int level) => SaveLevel(kind, StrConst.ShipSlotLevel, StrConst.WingmanSlotLevel, id, level);

    public PlayerRankUp? GetCurPlayerRankUp(int shipId)
        => GetRankRow(STRItemType.PlayerShip, shipId, GetShipRankLevel(STRItemType.PlayerShip, shipId)) as PlayerRankUp;

    public WingmanRankUp? GetCurWmRankUp(int wingmanId)
        => GetRankRow(STRItemType.WingMan, wingmanId, GetShipRankLevel(STRItemType.WingMan, wingmanId)) as WingmanRankUp;

    /// <summary>Whether the player has paid for all slots of the present rank.</summary>
    public bool IsSlotMax(STRItemType kind, int id) => GetShipSlotLevel(kind, id) >= GetShipSlotProps(kind, id).Length;

    /// <summary>Whether the ship or wingman has the highest rank.</summary>
    public bool IsLevelMax(STRItemType kind, int id) => GetRankRow(kind, id, GetShipRankLevel(kind, id) + 1) is null;

    /// <summary>The highest rank that the ship or wingman can reach.</summary>
    public int GetShipMaxRankLevel(STRItemType kind, int id)
    {
        var level = GetShipRankLevel(kind, id);
        while (GetRankRow(kind, id, level + 1) is not null)
            level++;
        return level;
    }

    /// <summary>
    /// Pays for the next slot of the present rank or, if all are paid, for the next rank.
    /// Returns false if no rank is left or the player can't pay.
    /// </summary>
    public bool RankUpShipSlot(STRItemType kind, int id)
    {
        var isShip = kind == STRItemType.PlayerShip;
        var level = GetShipRankLevel(kind, id);
        if (GetRankRow(kind, id, level) is not { } row)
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

    /// <summary>The attributes of all slots of the present rank, including slots for which the player hasn't paid yet.</summary>
    public EquipmentProperties[] GetShipSlotProps(STRItemType kind, int id)
        => EquipmentProperties.ParseList(GetRankRow(kind, id, GetShipRankLevel(kind, id))?.SlotProp ?? "");

    /// <summary>The attributes that the paid slots of one ship or wingman add permanently.</summary>
    public EquipmentProperties[] GetShipRankProp(STRItemType kind, int id)
    {
        var reached = GetShipRankLevel(kind, id);
        var filled = Enumerable.Range(0, reached).SelectMany(level => EquipmentProperties.ParseList(GetRankRow(kind, id, level)?.SlotProp ?? ""));
        return SumByAttribute(filled.Concat(GetShipSlotProps(kind, id).Take(GetShipSlotLevel(kind, id))));
    }

    /// <summary>The attributes that the paid slots of all ships, or of all wingmen, add permanently.</summary>
    public EquipmentProperties[] GetAllShipRankProp(STRItemType kind) => kind switch
    {
        STRItemType.PlayerShip => [.. PlayerShipControl.I.GetAllShip().Keys.SelectMany(id => GetShipRankProp(kind, id))],
        STRItemType.WingMan => [.. WingmanDictionary.GetParamList().SelectMany(row => GetShipRankProp(kind, row.id))],
        _ => [],
    };

    /// <summary>How much of an attribute the paid slots of one ship or wingman add.</summary>
    public int GetPropValue(STRItemType kind, int id, EquipmentEnum attribute)
        => Array.Find(GetShipRankProp(kind, id), property => property.Key == attribute).Value;

    /// <summary>The attributes that the reached ranks add in battle; empty if one of these ranks has no row in the table.</summary>
    public EquipmentProperties[] GetBattlePlayerRankProp(STRItemType kind, int id)
    {
        var rows = Enumerable.Range(0, GetShipRankLevel(kind, id) + 1).Select(level => GetRankRow(kind, id, level)).ToArray();
        return rows.Contains(null) ? [] : SumByAttribute(rows.SelectMany(static row => EquipmentProperties.ParseList(row!.BreakProp)));
    }

    /// <summary>The attribute that the next rank will add in battle; an empty one if it adds nothing.</summary>
    public EquipmentProperties GetNextLevelProp(STRItemType kind, int id)
        => EquipmentProperties.ParseList(GetRankRow(kind, id, GetShipRankLevel(kind, id) + 1)?.BreakProp ?? "").FirstOrDefault();

    /// <summary>All attributes that the ranks can add in battle, with the amounts of the reached ranks.</summary>
    public EquipmentProperties[] GetAllPropertiesByNowLevel(STRItemType kind, int id)
    {
        var reached = GetShipRankLevel(kind, id);
        return SumByAttribute(
            from level in Enumerable.Range(0, GetShipMaxRankLevel(kind, id) + 1)
            from property in EquipmentProperties.ParseList(GetRankRow(kind, id, level)?.BreakProp ?? "")
            select property with { Value = level <= reached ? property.Value : 0 });
    }

    private static int GetRank(string key, int id) => Math.Clamp(PlayDataManager.GetData(key + id), 0, MaxRank);

    private static void SaveLevel(STRItemType kind, string shipKey, string wingmanKey, int id, int value)
    {
        if (kind is STRItemType.PlayerShip or STRItemType.WingMan)
            PlayDataManager.SetData((kind == STRItemType.PlayerShip ? shipKey : wingmanKey) + id, value);
    }

    private static RankUp? GetRankRow(STRItemType kind, int id, int level) => kind switch
    {
        STRItemType.PlayerShip when PlayerRankUpDictionary.Contain(id + 100 * level) => PlayerRankUpDictionary.GetParam(id + 100 * level),
        STRItemType.WingMan when WingmanRankUpDictionary.Contain(id * 10000 + level) => WingmanRankUpDictionary.GetParam(id * 10000 + level),
        _ => null,
    };

    // Adds up the values of equal attributes. The attributes stay in the order in which they first appear.
    private static EquipmentProperties[] SumByAttribute(IEnumerable<EquipmentProperties> properties)
        => [.. properties
            .GroupBy(static one => one.Key)
            .Select(static same => new EquipmentProperties(same.Key, (int)same.Sum(static one => (long)one.Value), 1))];
}
