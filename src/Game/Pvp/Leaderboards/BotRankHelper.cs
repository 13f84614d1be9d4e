namespace Proj_pavik;

/// <summary>Picks the bots that appear on lists together with the player, and says how names and flags are shown.</summary>
public static class BotRankHelper
{
    private const string DefaultFlag = "flag_ot";
    private const string DefaultCountryCode = "us";

    // Players who have chosen no name have the number of their account as a name. It has at least this many digits.
    private const int MinAccountDigits = 12;
    private const int VisibleAccountDigitCount = 4;

    /// <summary>Returns different bots in random order. If there are too few, some come twice.</summary>
    public static BotConfig[] GetSomeBotConfig(int count)
    {
        var bots = Utils_Random.ShuffleList(BotConfigDictionary.GetParamList());
        return bots.Count == 0 ? [] : [.. Enumerable.Range(0, count).Select(i => bots[i % bots.Count])];
    }

    /// <summary>Returns the player as an entry among the bots. A player who has chosen no name is called "You".</summary>
    public static BotConfig GetMyConfig()
    {
        var user = UserDataManager.Instance;
        var country = AppInfoManager.Instance.GetOsCountryCode();
        return new BotConfig
        {
            NPCName = user.HasChosenName ? user.UserNickName : LangText.GetText("RaceShipPlayer"),
            Flag = string.IsNullOrEmpty(country) ? DefaultCountryCode : country.ToLowerInvariant(),
        };
    }

    /// <summary>
    /// Returns the name to show on leaderboards and in matches.
    /// If a player has chosen no name, this is the end of the account's number, or "You" for the player of this game.
    /// </summary>
    public static string GetDisplayName(string name)
    {
        if (name == ServerControl.GetUID() || name == UserDataManager.Instance.UserNickName)
            return GetMyConfig().NPCName;
        return name.Length >= MinAccountDigits && name.All(char.IsAsciiDigit) ? LangText.GetFormat("Player_NoName", name[^VisibleAccountDigitCount..]) : name;
    }

    /// <summary>Returns the sprite of a country's flag, or a general one if the country has none.</summary>
    public static string GetFlagName(string country)
    {
        var name = "flag_" + country;
        return SpriteDirectory.Instance.GetParam(name).Length > 0 ? name : DefaultFlag;
    }
}
