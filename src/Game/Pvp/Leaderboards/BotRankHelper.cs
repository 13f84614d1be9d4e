namespace Proj_pavik;

/// <summary>Picks the bots that stand beside the player.</summary>
public static class BotRankHelper
{
    private const string DefaultFlag = "flag_ot";
    private const string UsualCountry = "us";

    // Of a player's number, which stands for a name that he has not chosen.
    private const int LeastDigits = 12;
    private const int ShownDigits = 4;

    /// <summary>Different bots in random order; when there are too few, some come twice.</summary>
    public static BotConfig[] GetSomeBotConfig(int count)
    {
        var bots = Utils_Random.ShuffleList(BotConfigDictionary.GetParamList());
        return bots.Count == 0 ? [] : [.. Enumerable.Range(0, count).Select(i => bots[i % bots.Count])];
    }

    /// <summary>The player as bots see him. Who has chosen no name is called "You".</summary>
    public static BotConfig GetMyConfig()
    {
        var user = UserDataManager.Instance;
        var country = AppInfoManager.Instance.GetOsCountryCode();
        return new BotConfig
        {
            NPCName = user.HasName ? user.UserNickName : LangText.GetText("RaceShipPlayer"),
            Flag = string.IsNullOrEmpty(country) ? UsualCountry : country.ToLowerInvariant(),
        };
    }

    /// <summary>A name as another game has told it. For whoever has chosen none it is his number: others see the end of that, and he himself is called "You".</summary>
    public static string GetShownName(string name)
    {
        if (name == ServerControl.GetUID() || name == UserDataManager.Instance.UserNickName)
            return GetMyConfig().NPCName;
        return name.Length >= LeastDigits && name.All(char.IsAsciiDigit) ? LangText.GetFormat("Player_NoName", name[^ShownDigits..]) : name;
    }

    /// <summary>The sprite of a country's flag, or the one for all countries without.</summary>
    public static string GetFlagName(string country)
    {
        var name = "flag_" + country;
        return SpriteDirectory.Instance.GetParam(name).Length > 0 ? name : DefaultFlag;
    }
}
