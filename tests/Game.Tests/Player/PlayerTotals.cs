/*
 * Flattens what the player currently has into one dictionary from short names to texts, so that
 * two states can be compared entry by entry. CountAll reads the game's live managers, so the
 * player's data and the tables must be loaded before the call. Counts of zero are left out, so a
 * missing name means none.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Counts everything that a player has, by the names that the tables give it.</summary>
internal static class PlayerTotals
{
    // This number grows by itself with time, so only its thousands are compared.
    private const int MilitaryExperienceItemId = 1007;

    // Counters that are left out, because the items and days that they count are compared anyway.
    private static readonly string[] IgnoredCounterPrefixes = ["A_GetItem_", "A_UseItem_", "A_SevenDaySignLoginGame"];

    private static readonly (string Key, string Name)[] DailyCounters =
    [
        (StrConst.loginDay, "loginDay"), (StrConst.ShipLevelUpADCount, "shipFilms"), (StrConst.WingmanLevelUpADCount, "wingmanFilms"),
        (StrConst.D_ADGoldTimes, "goldFilms"), (StrConst.DailyEnergyObtainCount, "energyGifts"), (StrConst.LTDailyTimes, "packs"),
    ];

    private static readonly (string Key, string Name)[] Countdowns =
    [
        (MyGlobalEventType.CD_TimeRefreshZero, "midnight"),
        (MyGlobalEventType.CD_TimeRefreshFour, "morning"),
        (MyGlobalEventType.CD_TimeRefreshMondayFour, "week"),
        (MyGlobalEventType.CD_SupplyBoxTimerPrefix + nameof(SupplyType.Ultimate), "bestBox"),
    ];

    public static Dictionary<string, string> CountAll()
    {
        var totals = new Dictionary<string, string>();
        var has = UserDataManager.Instance.RunTimeData;
        // Each item needs a row in the table, because its name comes from there; an unknown ID
        // fails here.
        foreach (var (id, count) in has.userItem_EncryptList)
            AddIfNotZero(GetShortName(STRItemDictionary.GetParam(id)!.Name), id == MilitaryExperienceItemId ? count / 1000 : count);
        // Ships, wingmen and pilots are written as stars and level, so "3*12" means 3 stars at
        // level 12. They share the dictionary with the items, and a later entry with the same
        // short name would replace an earlier one.
        foreach (var ship in has.UserShipDic.Values)
            totals[GetShortName(ship.GetShipShowData()!.name)] = $"{ship.Star}*{ship.Level}";
        foreach (var row in WingmanDictionary.GetParamList().Where(static row => WingmanControl.I.HasExistWingman(row.id)))
            totals[GetShortName(row.Name)] = $"{WingmanControl.I.GetWingmanStar(row.id)}*{WingmanControl.I.GetWingmanLevel(row.id)}";
        foreach (var pilot in has.UserPilotDic.Values)
            totals[GetShortName(pilot.GetPilotShowConfig()!.PilotName)] = $"{pilot.Star}*{pilot.Level}";
        // The first slot stands for the whole feature: while it is locked, there is no entry at
        // all.
        if (EquipmentControl.I.IsEquipSlotUnLock(0))
            totals["slots"] = string.Concat(Enumerable.Range(0, ShipSlotControl.SlotCount)
                .Where(EquipmentControl.I.IsEquipSlotUnLock)
                .Select(ShipSlotControl.I.GetSlotLevels));
        AddIfNotZero("pieces", has.EquipmentRunTimeDataDic.Count);
        AddIfNotZero("worn", EquipmentControl.I.CurrentEquipment.Count(static piece => piece is not null));
        AddIfNotZero("rank", MilitaryControl.I.GetLevel());

        var power = PlayerPropertiesManager.Instance.GetTotalRank();
        var attributes = PlayerPropertiesManager.Instance.GetAll(force: false);
        AddIfNotZero("health", attributes.HP);
        AddIfNotZero("attack", attributes.Attack);
        AddIfNotZero("power", power);

        // Takes the counters from the record that would be saved: two by their exact names, the
        // others by the prefix "A_".
        foreach (var counter in PlayDataManager.Instance.OnSave().stringIntKVList!)
            if (counter.n is "P_M1Count" or "SurPvpScore" || (counter.n.StartsWith("A_") && !IgnoredCounterPrefixes.Any(counter.n.StartsWith)))
                AddIfNotZero(counter.n, counter.v);
        foreach (var (key, name) in DailyCounters)
            AddIfNotZero(name, DailyDataManager.Instance.GetData(key));
        // An end time of zero or less means that no countdown runs. Minutes are dropped, so an end
        // on 4 March at 05:59 becomes "4.3.-05h", and small differences in time don't matter
        // unless they cross an hour.
        foreach (var (key, name) in Countdowns)
            if (CountdownControl.I.GetCountdownEndTime(key) is > 0 and var end)
                totals[name] = $"{DateTools.StampToDatetime(end, inMilliseconds: false):d.M.-HH}h";
        return totals;

        void AddIfNotZero(string name, int count)
        {
            if (count != 0)
                totals[name] = $"{count}";
        }
    }

    /// <summary>The part of a text's key that names the thing.</summary>
    public static string GetShortName(string key) => key[(key.IndexOf('_') + 1)..];
}
