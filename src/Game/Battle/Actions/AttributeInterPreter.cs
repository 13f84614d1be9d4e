/*
 * Turns table texts into numbers, so that conditions and descriptions can depend on the state of
 * the game. ConvorStringToInt hands a text that is not yet a number to ConvorStringAttribute,
 * which first replaces the bracketed values and then has the formulas calculated.
 * GetAttributeValue chooses the group of values by the first letter of the key. The class keeps no
 * state of its own: a call reads the values of the ship, the stage and the player's managers as
 * they are at that moment.
 */
using System.Globalization;

namespace Proj_pavik;

/// <summary>Evaluates texts from tables. In them, "&lt;…&gt;" stands for a value of the ship or the player, and "[…]" is a formula.</summary>
public static class AttributeInterPreter
{
    // Longer texts are not evaluated. Tables can also come from the server, and a huge text must not stall the battle.
    private const int MaxTextLength = 1000;

    /// <summary>Returns the text with its values and formulas replaced by numbers. A text that cannot be read is logged and returned unchanged.</summary>
    public static string ConvorStringAttribute(string? text, IRunTimeShip? ship)
    {
        // A missing text becomes an empty one here, so callers need no null check of the result.
        if (string.IsNullOrEmpty(text))
            return "";
        if (text.Length > MaxTextLength)
        {
            // The slice of 20 letters cannot fail, because the text is longer than the limit at
            // this point.
            Log.Error($"动态值出错：The game does not calculate '{text[..20]}…', because it has {text.Length} letters, and the limit is {MaxTextLength}.");
            return text;
        }

        // A text that is already a number skips the bracket search and the formula step.
        if (Utils_Regex.Regex_Int.IsMatch(text) || Utils_Regex.Regex_float.IsMatch(text))
            return text;
        try
        {
            // Values go in before formulas are calculated, because a formula can contain them:
            // with 3 of item 5, "[<PA_IN-5>*2]" becomes "[3*2]" first.
            return StrFormulaCalculateUtils.stringConvor(ReplaceDynamicValues(text, ship));
        }
        catch (Exception failure)
        {
            Log.Error("动态值出错：" + failure.Message);
            return text;
        }
    }

    /// <summary>Evaluates a text to a whole number; a half is rounded away from zero. If the result is no number, writes a log line and returns 0.</summary>
    public static int ConvorStringToInt(string text, IRunTimeShip? ship)
    {
        if (text == "")
            return 0;
        try
        {
            // The result of a formula can have a fraction, so it is read as a double and rounded:
            // "2.5" gives 3.
            return Utils_Regex.Regex_NUM.IsMatch(text)
                ? Utils_Mathf.RoundToInt(text)
                : Utils_Mathf.RoundToInt(Utils_Mathf.ToDouble(ConvorStringAttribute(text, ship)));
        }
        catch (FormatException failure)
        {
            // Exceptions of other kinds pass to the caller; DetermineInterpreter, for example,
            // treats an overflow as a condition that does not hold.
            Log.Error("动态值出错：" + failure.Message);
            return 0;
        }
    }

    private static string ReplaceDynamicValues(string text, IRunTimeShip? ship)
    {
        // Takes the first ">" and the nearest "<" before it, which is the innermost pair, so an
        // argument can itself be a value: in "<PA_IN-<EEA_C>>", the chapter is filled in first,
        // and "<PA_IN-3>" is read in the next round. The loop ends because each round replaces at
        // least one pair with a number.
        while (text.IndexOf('>') is >= 0 and var end)
        {
            var start = text.LastIndexOf('<', end);
            if (start < 0)
                throw new FormatException($"The brackets of '{text}' do not match.");
            var value = GetAttributeValue(text[(start + 1)..end].Split('-'), ship);
            // Replaces all equal occurrences at once, so a value that stands twice in a text is
            // read once.
            text = text.Replace(text[start..(end + 1)], value.ToString(CultureInfo.InvariantCulture));
        }

        return text;
    }

    /// <summary>Returns the value for "&lt;…&gt;", or 0 if it is not available now.</summary>
    /// <param name="parts">The value's key and its arguments.</param>
    private static int GetAttributeValue(string[] parts, IRunTimeShip? ship)
    {
        try
        {
            // Without a ship, all "C" keys give 0, even CA_CurrentRank, which does not read the
            // ship; PA_CRank gives the same rank without one. Negative ship values are raised to
            // 0.
            return parts[0].FirstOrDefault() switch
            {
                'C' => ship is null ? 0 : Math.Max(0, GetShipValue(parts, ship.GetShipData())),
                'D' => GetBattleValue(parts),
                'E' => GetExploreValue(parts, ExploreSystemControl.DataFacade),
                _ => GetPlayerValue(parts),
            };
        }
        catch (Exception failure) when (failure is IndexOutOfRangeException or FormatException or OverflowException)
        {
            // Covers a missing argument, one that is no whole number and one that is too large.
            // There is no log line, and the rest of the text is still evaluated.
            return 0;
        }
    }

    /// <summary>
    /// Dodge and crit are divided as whole numbers, so 255 gives 25. A ship without ATKSpeedPlus
    /// counts as speed 1, which gives 100.
    /// </summary>
    private static int GetShipValue(string[] parts, RunTimeShipData ship) => parts[0] switch
    {
        AttributeKey.CA_GetHPCur => ClampToInt(ship.HP.GetValueCur()),
        AttributeKey.CA_GetHPMax => ClampToInt(ship.HP.GetValueMax()),
        AttributeKey.CA_GetHPPer => (int)ship.GetHPPer(),
        AttributeKey.CA_GetATKMax => ClampToInt(ship.ATK.GetValueMax()),
        AttributeKey.CA_CurrentRank => PlayerPropertiesManager.Instance.GetTotalRank(),
        AttributeKey.CA_MissionRank => MissionDictionary.GetParam(StageConstData.C_Stage?.id ?? 0)?.Recpower ?? 0,
        AttributeKey.CA_PlayerLevel => StageDataManager.GetPlayerLevel(),
        AttributeKey.CA_GetDodgePer => ship.DodgePer.GetValueMax() / 10,
        AttributeKey.CA_GetDefensePer => (int)ship.DefensePer.GetValueMax(),
        AttributeKey.CA_GetCritPer => ship.CritPer.GetValueMax() / 10,
        AttributeKey.CA_ExtraWeaponLv => StageDataManager.RuntimePlayer?.GetShipView().CheckExtraWeaponLv(ParseInt(parts[1])) ?? 0,
        AttributeKey.CA_ATKSpeed => (int)((ship.ATKSpeedPlus?.GetValueMax() ?? 1) * 100),
        _ => LogUnknownKey(parts[0]),
    };

    private static int GetBattleValue(string[] parts) => parts[0] switch
    {
        AttributeKey.DA_ShipStar => StageDataManager.ShipStar,
        AttributeKey.DA_BossAhead => StageConstData.C_Stage is { } stage && StageBoss.Find(stage, StageDataManager.CurWave + 1) is not null ? 1 : 0,
        AttributeKey.DA_GetStageData => StageConstData.GetStageData(parts[1]),
        _ => LogUnknownKey(parts[0]),
    };

    /// <summary>
    /// Keys with any first letter except C, D and E arrive here, so an unknown one gives 0 without
    /// a log line. The counts go through the arguments: "&lt;PA_ShipCount-101-102&gt;" gives 1 if
    /// the player owns one of the two. A single unreadable id makes the whole count 0.
    /// </summary>
    private static int GetPlayerValue(string[] parts) => parts[0] switch
    {
        AttributeKey.PA_ItemNum => UserItemControl.I.GetItemNum(ParseInt(parts[1])),
        AttributeKey.PA_CRank => PlayerPropertiesManager.Instance.GetTotalRank(),
        AttributeKey.PA_ShipCount => parts.Skip(1).Select(ParseInt)
            .Count(static id => PlayerShipControl.I.CheckOwnShip(id) || WingmanControl.I.CheckOwnWingman(id)),
        AttributeKey.PA_PackGroup => parts.Skip(1).Select(ParseInt).Count(static group => ConPackControl.I.GetCount(group) > 0),
        AttributeKey.PA_ActTime => PlayDataControl.I.GetData(StrConst.ActTime_ + parts[1]),
        _ => 0,
    };

    /// <summary>
    /// EEA_Relation has a case of its own so that its 0 does not count as an unknown key and fill
    /// the log.
    /// </summary>
    private static int GetExploreValue(string[] parts, ExploreDataFacade explore) => parts[0] switch
    {
        AttributeKey.EEA_Honour => explore.Honour,
        AttributeKey.EEA_Fuel => explore.Fuel,
        AttributeKey.EEA_Relation => 0,
        AttributeKey.EEA_Chapter => explore.ExChapterID,
        AttributeKey.EEA_CProgress => explore.GetProgress(explore.ExChapterID),
        AttributeKey.EEA_Data => explore.GetData(parts[1]),
        AttributeKey.EEA_TempData => explore.Temp_GetData(parts[1]),
        _ => LogUnknownKey(parts[0]),
    };

    /// <summary>
    /// Returns 0 so that it can stand as a case of the switches, and the text is still evaluated to
    /// its end.
    /// </summary>
    private static int LogUnknownKey(string key)
    {
        Log.Error("动态值参数错误:" + key);
        return 0;
    }

    /// <summary>
    /// Hit points are long values: 3000000000 becomes 2147483647 instead of wrapping round to a
    /// negative number.
    /// </summary>
    private static int ClampToInt(long value) => (int)Math.Clamp(value, int.MinValue, int.MaxValue);

    private static int ParseInt(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
