namespace Proj_pavik.UI.MainMenu;

/// <summary>Compares a star of a ship or wingman with the next one: what the next star costs, and what it brings.</summary>
/// <param name="AttributeComparisons">Health and attack, then every other attribute that the next star has.</param>
/// <param name="LevelCapComparison">The highest level with each of the two stars. It is null for ships, because their levels don't depend on stars.</param>
/// <param name="ChangeTextKey">The key of the text that says what else the next star brings; empty for nothing.</param>
internal sealed record StarUpgradePreview(
    StarUpgradePreview.AttributeComparison[] AttributeComparisons,
    StarUpgradePreview.AttributeComparison? LevelCapComparison,
    int[] Price,
    string ChangeTextKey)
{
    private static readonly (EquipmentEnum Kind, Func<PlayerShip, int> Read)[] ExtraShipAttributes =
    [
        (EquipmentEnum.Cure, static row => row.Cure),
        (EquipmentEnum.DefensePer, static row => row.DefensePer),
        (EquipmentEnum.DodgePer, static row => row.DodgePer),
        (EquipmentEnum.CritPer, static row => row.CritPer),
        (EquipmentEnum.CritPlus, static row => row.CritPlus),
        (EquipmentEnum.AtkAddPlus, static row => row.AtkAddPlus),
    ];

    private static readonly (EquipmentEnum Kind, Func<WingmanStarPro, int> Read)[] ExtraWingmanAttributes =
    [
        (EquipmentEnum.HPPer, static row => row.HPPer),
        (EquipmentEnum.AtkPer, static row => row.AtkPer),
        (EquipmentEnum.DodgePer, static row => row.DodgePer),
        (EquipmentEnum.DefensePer, static row => row.DefensePer),
        (EquipmentEnum.CritPlus, static row => row.CritPlus),
        (EquipmentEnum.WingmanAttackPlus, static row => row.WingmanAttackPlus),
        (EquipmentEnum.AtkAddPlus, static row => row.AtkAddPlus),
        (EquipmentEnum.CurePer, static row => row.CurePer),
        (EquipmentEnum.GoldAddPlus, static row => row.GoldAddPlus),
        (EquipmentEnum.Cure, static row => row.Cure),
    ];

    /// <summary>Returns the comparison of this star with the next one, or null at the last star.</summary>
    public static StarUpgradePreview? OfShip(int shipId, int star)
    {
        var ship = new UserShipData(shipId, star, PlayerShipControl.I.GetShipData(shipId)?.Level ?? 1);
        if (ship.GetPlayerShip() is not { } now || ship.GetNextPlayerShip() is not { } next)
            return null;
        var level = ship.GetUpLevelInfo();
        return new(
            [
                Compare(STRItemType.PlayerShip, shipId, EquipmentEnum.HP, (now.HP, next.HP), level?.addHP),
                Compare(STRItemType.PlayerShip, shipId, EquipmentEnum.Atk, (now.Attack, next.Attack), level?.addAttack),
                .. Compare(ExtraShipAttributes, now, next),
            ],
            LevelCapComparison: null, now.UpStarConsume, next.EvolveDesc);
    }

    /// <inheritdoc cref="OfShip"/>
    public static StarUpgradePreview? OfWingman(int wingmanId, int star)
    {
        if (WingmanControl.I.GetWingmanStarPro(wingmanId, star) is not { } now
            || WingmanControl.I.GetWingmanStarProNext(wingmanId, star) is not { } next
            || now == next)
            return null;
        var level = WingmanControl.I.GetWingmanProperties(wingmanId);
        return new(
            [
                Compare(STRItemType.WingMan, wingmanId, EquipmentEnum.HP, (now.AddHP, next.AddHP), level?.HP),
                Compare(STRItemType.WingMan, wingmanId, EquipmentEnum.Atk, (now.AddATK, next.AddATK), level?.ATK),
                .. Compare(ExtraWingmanAttributes, now, next),
            ],
            new AttributeComparison(default, now.LevelMax, next.LevelMax), now.Consume, next.EvolveDesc);
    }

    // Adds what the level and the rank give, so that the values are the same as in the hangar.
    private static AttributeComparison Compare(STRItemType kind, int id, EquipmentEnum attribute, (int Now, int Next) star, int? level)
    {
        var besides = (level ?? 0) + ShipRankControl.I.GetPropValue(kind, id, attribute);
        return new(attribute, star.Now + besides, star.Next + besides);
    }

    private static IEnumerable<AttributeComparison> Compare<TRow>((EquipmentEnum Kind, Func<TRow, int> Read)[] columns, TRow now, TRow next)
        => from column in columns where column.Read(next) != 0 select new AttributeComparison(column.Kind, column.Read(now), column.Read(next));

    /// <summary>An attribute at this star and at the next.</summary>
    internal readonly record struct AttributeComparison(EquipmentEnum Kind, int Now, int Next);
}
