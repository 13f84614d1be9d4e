/*
 * Decides whether a table row applies, from one condition or from a list of them. The list version
 * asks the single version for each condition, and that one lets IsConditionMet choose the test by
 * key and turns a failure into "does not hold". The arguments are texts: Value evaluates them as
 * formulas through AttributeInterPreter, while GetInt and GetDate take them literally. The results
 * depend on the current battle, the player's data, the clock or chance, so the same condition can
 * give another answer later.
 */
using System.Globalization;

namespace Proj_pavik;

/// <summary>Tells whether the conditions of the tables hold, also outside battles.</summary>
public static class DetermineInterpreter
{
    /// <summary>Returns whether the condition holds; true without a condition. A condition that makes no sense is logged, and does not hold.</summary>
    public static bool Interpreter(Determine? condition, IRunTimeShip? ship)
    {
        if (condition is null)
            return true;
        // A null ship is allowed, but the tests that need one then fail with a
        // NullReferenceException. So without a ship, neither HasBuff nor NotHasBuff holds.
        // Exceptions of kinds not listed below pass to the caller.
        try
        {
            return IsConditionMet(condition, ship);
        }
        catch (Exception failure) when (failure is FormatException or OverflowException or IndexOutOfRangeException or NullReferenceException)
        {
            Log.Error("判定配置错误:" + JsonFieldSerializer.Write(condition, keepNulls: true));
            return false;
        }
    }

    /// <summary>Returns whether the conditions hold; true if there are none.</summary>
    /// <param name="all">Whether all conditions must hold. Otherwise, one is enough.</param>
    public static bool Interpreter(Determine[]? conditions, bool all, IRunTimeShip? ship)
    {
        // An empty list also counts as met when one condition would be enough.
        if (conditions is null or [])
            return true;
        // The first result that differs from "all" settles the answer: a false one if all must
        // hold, a true one if one is enough. Later conditions are then not evaluated, so they
        // neither draw a random number nor write to the log.
        foreach (var condition in conditions)
            if (Interpreter(condition, ship) != all)
                return !all;
        return all;
    }

    /// <summary>
    /// Less, Equal, Probability and Between take formulas, and so does Greater, which also holds
    /// for equal values. Version holds for saves created in the given version or an earlier one.
    /// OwnShip without ids holds. ShipFight is not the opposite of ShipUnFight: the first looks at
    /// the player's settings, the second at the ships and wingmen of the stage. A key without a
    /// case holds.
    /// </summary>
    private static bool IsConditionMet(Determine condition, IRunTimeShip? ship) => condition.Key switch
    {
        DetermineKey.Less => Value(condition, 0, ship) < Value(condition, 1, ship),
        DetermineKey.Equal => Value(condition, 0, ship) == Value(condition, 1, ship),
        DetermineKey.Greater => Value(condition, 0, ship) >= Value(condition, 1, ship),
        DetermineKey.Probability => RollChance(Value(condition, 0, ship), Value(condition, 1, ship)),
        DetermineKey.RiskLevel => !ship!.IsPlayer() && EnemyConfigDictionary.GetParam(ship.GetShipID())!.Risk <= GetInt(condition, 0),
        DetermineKey.HasBuff => ship!.HasBuff(GetInt(condition, 0)),
        DetermineKey.NotHasBuff => !ship!.HasBuff(GetInt(condition, 0)),
        DetermineKey.Between => IsBetween(Value(condition, 0, ship), Value(condition, 1, ship), Value(condition, 2, ship)),
        DetermineKey.ShipUnFight => !IsUnitInBattle(GetInt(condition, 0)),
        DetermineKey.ShipFight => IsUnitInLineUp(GetInt(condition, 0)),
        DetermineKey.AutoBattle => StageConstData.AutoBattle,
        DetermineKey.OwnNoAD => UserIdentityManager.GetData(IdentityValueKind.NoAD) < 1,
        DetermineKey.OwnShip => condition.values.All(static id => IsUnitOwned(ParseInt(id))),
        DetermineKey.Version => GetInt(condition, 0) >= GetSaveCreationVersion(),
        DetermineKey.GameModel => GetInt(condition, 0) == StageConstData.ModelID,
        DetermineKey.AutoBattlePrivilege => PlayDataControl.I.GetData(StrConst.AutoBattlePack) == 1,
        DetermineKey.Act_HasReward => ActivitySystem.I.GetTargetActivityInfo(GetInt(condition, 0))?.CheckHasReward() ?? false,
        DetermineKey.Act_IsActNotOpen => ActivitySystem.I.CheckHasActivityType((ActType)GetInt(condition, 0)),
        DetermineKey.Act_IsPassLevel => PlayDataManager.Instance.GetMissionFinishState(GetInt(condition, 0)) > MissionFinishState.Unlock,
        DetermineKey.Act_TimeCheck2 => GetDate(condition, 0) <= Time.LocalNow && Time.LocalNow < GetDate(condition, 1),
        DetermineKey.Act_TimeCheck3 => IsInConditionRange(condition, GetWeekdayNumber(Time.LocalNow, before: GetInt(condition, 1))),
        DetermineKey.Act_TimeCheck4 => IsInConditionRange(condition, Time.LocalNow.Day),
        DetermineKey.ShipUpStar => PlayerShipControl.I.CheckShipCanUpStar(GetInt(condition, 0)),
        DetermineKey.ExploreBoxNotFull => !ExploreSystemControl.EventOnGoingCtrl.CDBoxIsFull(),
        DetermineKey.ExploreEventCount => CountExploreEvents(GetInt(condition, 0), GetInt(condition, 1)) < GetInt(condition, 2),
        _ => true,
    };

    /// <summary>Returns the number of the weekday, from 0 for Sunday. If a condition reaches into the next week, its first days count as 7 and more.</summary>
    /// <param name="before">The first day on which the condition no longer holds; 8 or more if this day is in the next week.</param>
    public static int GetWeekdayNumber(DateTime date, int before)
    {
        // For a condition from 5 to 9, Friday to Monday, "before" is 9: Friday stays 5, Sunday
        // becomes 7 and Monday 8, and all are in the range. Tuesday would be 9, so it stays 2 and
        // is outside.
        var day = (int)date.DayOfWeek;
        return day + 7 < before ? day + 7 : day;
    }

    /// <summary>Evaluates a value of the condition: a number, or a formula with values of the ship and the player.</summary>
    private static int Value(Determine condition, int place, IRunTimeShip? ship) => AttributeInterPreter.ConvorStringToInt(condition.values[place], ship);

    /// <summary>
    /// Reads a plain whole number; a formula here raises a FormatException, and the condition does
    /// not hold.
    /// </summary>
    private static int GetInt(Determine condition, int place) => ParseInt(condition.values[place]);

    private static int ParseInt(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>
    /// A text without a time means midnight. As the end of Act_TimeCheck2 is exclusive, an end date
    /// without a time leaves out that whole day.
    /// </summary>
    private static DateTime GetDate(Determine condition, int place) => DateTime.Parse(condition.values[place], CultureInfo.InvariantCulture);

    /// <summary>
    /// Draws begin at 0, hence the strict comparison: with a chance of 25, the draws 0 to 24
    /// succeed.
    /// </summary>
    private static bool RollChance(int chance, int of) => Utils_Random.GetRandom(0, of - 1) < chance;

    /// <summary>
    /// Both ends belong to the range, unlike in IsInConditionRange.
    /// </summary>
    private static bool IsBetween(int value, int low, int high) => low <= value && value <= high;

    /// <summary>
    /// The second argument is the first value outside: 10 and 15 cover the days 10 to 14, and a
    /// range up to the 31st has to end with 32.
    /// </summary>
    private static bool IsInConditionRange(Determine condition, int value) => GetInt(condition, 0) <= value && value < GetInt(condition, 1);

    /// <summary>
    /// Tries the id both as a ship and as a wingman, so a condition can mix the two.
    /// </summary>
    private static bool IsUnitOwned(int id) => PlayerShipControl.I.CheckOwnShip(id) || WingmanControl.I.CheckOwnWingman(id);

    /// <summary>
    /// The stage lists hold the ids of table rows, so each is looked up for the ship or wingman it
    /// belongs to before the comparison. A row that is not found matches nothing.
    /// </summary>
    private static bool IsUnitInBattle(int id)
        => id == StageDataManager.SourceShipID
            || Array.Exists(StageConstData.AllShipIDs, row => PlayerShipDictionary.GetParam(row)?.ShipID == id)
            || Array.Exists(StageConstData.AllWingmanIDs, row => WingmanStarProDictionary.GetParam(row)?.WingmanID == id);

    /// <summary>
    /// Reads the chosen line-up from the settings, so it also gives an answer when no battle is
    /// running.
    /// </summary>
    private static bool IsUnitInLineUp(int id)
    {
        var settings = SetDataManager.Instance;
        return id == settings.GetData(GlobalConst.SetShip1) || id == settings.GetData(GlobalConst.SetShip2) || id == settings.GetData(GlobalConst.SetShip3)
            || id == WingmanControl.I.GetCurrentUseWingman(0);
    }

    private static int GetSaveCreationVersion()
    {
        var version = CloudSaveManager.Instance.CreateVersion;
        CLog.Warning("登录版本：" + version);
        return version;
    }

    /// <summary>
    /// With 2 events going on and 1 on the map, kind 0 gives 3, kind 1 gives 2 and kind 2 gives 1.
    /// Any other kind gives 0, so the condition then holds for every limit above 0.
    /// </summary>
    private static int CountExploreEvents(int group, int kind)
    {
        const int Both = 0, GoingOn = 1, OnMap = 2;
        var goingOn = kind is Both or GoingOn ? ExploreSystemControl.EventOnGoingCtrl.GetOnGoingEvent((ExEventGroup)group) : 0;
        var onMap = kind is Both or OnMap ? ExploreSystemControl.EventAllocCtrl.GetAllocEventCountByGroupID((ExEventGroup)group) : 0;
        return goingOn + onMap;
    }
}
