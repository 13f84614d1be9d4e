namespace Proj_pavik.UI.MainMenu;

/// <summary>A star of a ship or wingman beside the next one: what that costs and what it brings.</summary>
/// <param name="Gains">Health and attack, then every other attribute that the next star has.</param>
/// <param name="LevelCaps">Only the levels of wingmen depend on their stars.</param>
/// <param name="News">The key of the text that says what the next star brings besides; empty for nothing.</param>
internal sealed record StarStep(StarStep.Gain[] Gains, StarStep.Gain? LevelCaps, int[] Price, string News)
{
    private static readonly (EquipmentEnum Kind, Func<PlayerShip, int> Read)[] ShipExtras =
    [
        (EquipmentEnum.Cure, static row => row.Cure),
        (EquipmentEnum.DefensePer, static row => row.DefensePer),
        (EquipmentEnum.DodgePer, static row => row.DodgePer),
        (EquipmentEnum.CritPer, static row => row.CritPer),
        (EquipmentEnum.CritPlus, static row => row.CritPlus),
        (EquipmentEnum.AtkAddPlus, static row => row.AtkAddPlus),
    ];

    private static readonly (EquipmentEnum Kind, Func<WingmanStarPro, int> Read)[] WingmanExtras =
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

    /// <summary>None at the last star.</summary>
    public static StarStep? OfShip(int shipId, int star)
    {
        var ship = new UserShipData(shipId, star, level: 1);
        if (ship.GetPlayerShip() is not { } now || ship.GetNextPlayerShip() is not { } next)
            return null;
        return new(
            [new(EquipmentEnum.HP, now.HP, next.HP), new(EquipmentEnum.Atk, now.Attack, next.Attack), .. Compare(ShipExtras, now, next)],
            LevelCaps: null, now.UpStarConsume, next.EvolveDesc);
    }

    /// <inheritdoc cref="OfShip"/>
    public static StarStep? OfWingman(int wingmanId, int star)
    {
        if (WingmanControl.I.GetWingmanStarPro(wingmanId, star) is not { } now || WingmanControl.I.GetWingmanStarProNext(wingmanId, star) is not { } next || now == next)
            return null;
        return new(
            [new(EquipmentEnum.HP, now.AddHP, next.AddHP), new(EquipmentEnum.Atk, now.AddATK, next.AddATK), .. Compare(WingmanExtras, now, next)],
            new Gain(default, now.LevelMax, next.LevelMax), now.Consume, next.EvolveDesc);
    }

    private static IEnumerable<Gain> Compare<TRow>((EquipmentEnum Kind, Func<TRow, int> Read)[] columns, TRow now, TRow next)
        => from column in columns where column.Read(next) != 0 select new Gain(column.Kind, column.Read(now), column.Read(next));

    /// <summary>An attribute at this star and at the next.</summary>
    internal readonly record struct Gain(EquipmentEnum Kind, int Now, int Next);
}
