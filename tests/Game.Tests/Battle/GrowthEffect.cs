/*
 * Turns the rows of the growth tables into effects that can be granted to a player and switched
 * off one at a time, so that a fight can be compared with and without each. SmallestOfEachKind
 * collects the effects of all listed tables, groups them by name and keeps the one with the
 * smallest absolute amount. The Get methods read the columns by their type of content, and the
 * Grant methods set up the player so that the row applies. SetEnabled changes the shared table
 * rows in place, so an effect must be switched on again before others are measured or the list is
 * built anew.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>One effect that a table row has on the player's strength, such as the health that a ship gains with a star.</summary>
/// <param name="Name">The name of the effect, which is the same in all rows of the table.</param>
/// <param name="Grant">Gives the player the thing that the row describes, such as a ship with a certain star.</param>
/// <param name="SetEnabled">Takes the effect out of the row, or puts it back.</param>
internal sealed record GrowthEffect(string Name, int Amount, Action<Skirmish> Grant, Action<bool> SetEnabled)
{
    /// <summary>
    /// Granted ships get this level, so that effects which depend on a level are reached.
    /// </summary>
    private const int TopLevel = 100;

    // Columns of the tables that have no effect in a fight.
    private static readonly string[] ColumnsWithoutEffect =
    [
        "id", "Star", "LevelMax", "starLimit", "starNum", "Exp", "ShipID", "WingmanID", "skillId", "LevelSkillID", "Buff2ID"
    ];

    /// <summary>The smallest effect of each kind in each table.</summary>
    public static List<GrowthEffect> SmallestOfEachKind =>
    [
        .. new[]
        {
            PlayerShipDictionary.GetParamList().SelectMany(static row => GetNumberEffects(row, fight => GrantShip(fight, row.ShipID, row.Star))),
            WingmanStarProDictionary.GetParamList().SelectMany(static row => GetNumberEffects(row, fight => GrantWingman(fight, row.WingmanID, row.Star))),
            militaryDictionary.GetParamList().SelectMany(static row => GetNumberEffects(row, _ => GrantMilitaryRank(row))),
            PilotStarConfigDictionary.GetParamList()
                .SelectMany(static row => GetPropertyListEffects(row, nameof(row.Attribute), _ => GrantPilot(row.PilotId, row.Star, 1))),
            PilotGroupRankDictionary.GetParamList().SelectMany(static row => GetPropertyListEffects(row, nameof(row.Attribute), _ => GrantCrew(row.Num))),
            PlayerRankUpDictionary.GetParamList()
                .SelectMany(static row => GetRankEffects(row, fight => GrantShip(fight, row.ShipID, star: 1), STRItemType.PlayerShip, row.ShipID)),
            WingmanRankUpDictionary.GetParamList()
                .SelectMany(static row => GetRankEffects(row, fight => GrantWingman(fight, row.WMID, star: 1), STRItemType.WingMan, row.WMID)),
            SuitPropDictionary.GetParamList()
                .SelectMany(static row => new[] { nameof(row.propEffect2), nameof(row.propEffect4) }
                    .SelectMany(column => GetPropertyEffects(row, column, _ => EquipFullSuit(row.id)))),
            EquipSuitDictionary.GetParamList()
                .SelectMany(static row => GetPropertyEffects(
                    row, nameof(row.suitProp), _ => SetDataManager.Instance.SetData(StrConst.HasGetSuitPrefix + row.id, 1))),
            ShipShowDataDictionary.GetParamList().SelectMany(static row => GetLevelEffects(row, row.LevelEffects, fight => GrantShip(fight, row.id, star: 1))),
            WingmanDictionary.GetParamList().SelectMany(static row => GetLevelEffects(row, row.LevelEffects, fight => GrantWingman(fight, row.id, star: 10))),
        }.SelectMany(static effects => effects)
            .GroupBy(static effect => effect.Name)
            .Select(static same => same.MinBy(static effect => Math.Abs(effect.Amount))!),
    ];

    /// <summary>
    /// Replaces the text that a record builds from all its properties, which would include the two
    /// delegates.
    /// </summary>
    public override string ToString() => $"{Name} {Amount}";

    /// <summary>
    /// Finds the effects by reflection: every public int field that is not excluded and not 0 is
    /// one. A new int column in a table is therefore picked up by itself, and must be added to
    /// ColumnsWithoutEffect if it does nothing in a fight. The amount is remembered here, so
    /// switching on restores it.
    /// </summary>
    private static IEnumerable<GrowthEffect> GetNumberEffects(ConfigRow row, Action<Skirmish> own)
        => from column in row.GetType().GetFields()
           where column.FieldType == typeof(int) && !ColumnsWithoutEffect.Contains(column.Name)
           let amount = (int)column.GetValue(row)!
           where amount != 0
           select new GrowthEffect($"{row.GetType().Name}.{column.Name}", amount, own, isOn => column.SetValue(row, isOn ? amount : 0));

    /// <summary>
    /// Handles text columns with several properties separated by commas. For "a,b,c", switching b
    /// off writes "a,c" and switching it on writes the whole text back. Both start from the full
    /// text, so two effects of the same column cannot be off at the same time.
    /// </summary>
    private static IEnumerable<GrowthEffect> GetPropertyListEffects(ConfigRow row, string name, Action<Skirmish> own)
    {
        var column = row.GetType().GetField(name)!;
        var text = (string)column.GetValue(row)!;
        return from entry in text.Split(',', StringSplitOptions.RemoveEmptyEntries)
               let property = EquipmentProperties.ParseList(entry)[0]
               where property.Value != 0
               select new GrowthEffect($"{row.GetType().Name}.{name}: {property.Key}", property.Value, own,
                   isOn => column.SetValue(row, isOn ? text : string.Join(',', text.Split(',').Where(other => other != entry))));
    }

    /// <summary>
    /// Grants the ship or wingman first, then its rank, and last the slots. The number of slots is
    /// read after the rank is set and used as the slot level, so that all slots count as filled.
    /// </summary>
    private static IEnumerable<GrowthEffect> GetRankEffects(RankUp row, Action<Skirmish> own, STRItemType kind, int id)
        => new[] { nameof(row.SlotProp), nameof(row.BreakProp) }.SelectMany(column => GetPropertyListEffects(row, column, fight =>
        {
            own(fight);
            ShipRankControl.I.SetShipRankLevel(kind, id, row.Rank);
            ShipRankControl.I.SetShipSlotLevel(kind, id, ShipRankControl.I.GetShipSlotProps(kind, id).Length);
        }));

    /// <summary>
    /// Handles columns that hold a single property. A value of 0 yields no effect, and switching
    /// off writes the default value into the row.
    /// </summary>
    private static IEnumerable<GrowthEffect> GetPropertyEffects(ConfigRow row, string name, Action<Skirmish> own)
    {
        var column = row.GetType().GetField(name)!;
        var property = (EquipmentProperties)column.GetValue(row)!;
        return property.Value == 0 ? []
            : [new($"{row.GetType().Name}.{name}: {property.Key}", property.Value, own, isOn => column.SetValue(row, isOn ? property : default))];
    }

    /// <summary>
    /// Switches single elements of the array, so the caller must pass the array that the row itself
    /// uses and not a copy. The name leaves out the index, so the same property at several levels
    /// counts as one kind.
    /// </summary>
    private static IEnumerable<GrowthEffect> GetLevelEffects(ConfigRow row, EquipmentProperties[] effects, Action<Skirmish> own)
        => effects.Select((effect, i) => new GrowthEffect(
            $"{row.GetType().Name}.LevelEffects: {effect.Key}",
            effect.Value,
            own,
            isOn => effects[i] = isOn ? effect : default));

    private static void GrantShip(Skirmish fight, int ship, int star)
    {
        PlayerShipControl.I.GetAllShip()[ship] = new UserShipData(ship, star, TopLevel);
        // The skirmish needs the id that belongs to the ship's present data, not the plain ship
        // number, so it is read after the data is stored.
        fight.ShipId = PlayerShipControl.I.GetShipData(ship)!.GetPlayShipID();
    }

    private static void GrantWingman(Skirmish fight, int wingman, int star)
    {
        // The star comes first, because the highest level and the star row are then looked up by
        // the wingman's id alone.
        WingmanControl.I.SetWingmanStar(wingman, star);
        WingmanControl.I.SetWingmanLevel(wingman, WingmanControl.I.LevelMax(wingman));
        fight.WingmanId = WingmanControl.I.GetWingmanStarPro(wingman)!.id;
    }

    private static void GrantPilot(int pilot, int star, int level) => PilotControl.I.GetAllPilot()[pilot] = new UserPilotData(pilot, star, level);

    /// <summary>Gives the player pilots whose stars and levels add up to this number.</summary>
    private static void GrantCrew(int count)
    {
        // Earlier pilots would count towards the totals, so they are removed first.
        PilotControl.I.GetAllPilot().Clear();
        // TakeWhile is evaluated lazily, so each check sees the pilots granted so far. If MaxStars
        // were 5, a count of 12 would give pilots with 5, 5 and 2. Stars and levels share the same
        // cap and grow together. If the table runs out of pilots, the totals stay below the count.
        foreach (var pilot in PilotShowConfigDictionary.GetParamList().TakeWhile(_ => PilotControl.I.GetTotalLv() < count))
            GrantPilot(
                pilot.id,
                Math.Min(UserPilotData.MaxStars, count - PilotControl.I.GetTotalStar()),
                Math.Min(UserPilotData.MaxStars, count - PilotControl.I.GetTotalLv()));
    }

    private static void GrantMilitaryRank(military row)
    {
        // The rank belongs to a feature that a mission unlocks, so that mission is marked as
        // passed before the level is set.
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(UIEnum.MilitaryRankUI))!);
        PlayDataControl.I.SetData("MiLevel", row.id);
    }

    /// <summary>
    /// Puts on all pieces of the suit, so the same grant serves both propEffect2 and propEffect4.
    /// Each piece is added to the player's equipment before it is put on.
    /// </summary>
    private static void EquipFullSuit(int suit)
    {
        foreach (var row in EquipmentDictionary.GetParamList().FindAll(piece => piece.suitPropID == suit))
        {
            var piece = EquipmentRollManager.Generators(row);
            EquipmentControl.I.AddEquipment(piece);
            EquipmentControl.I.SwitchEquipids(piece);
        }
    }
}
