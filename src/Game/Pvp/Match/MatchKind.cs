using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The two kinds of matches, ranked and survival: everything that differs between them until the battle begins.</summary>
/// <param name="WaveGroup">The group of <see cref="InfinityWave"/> from which the waves are drawn.</param>
/// <param name="BattlesOfDay">The key of the counter for today's free battles.</param>
internal sealed record MatchKind(int Mode, int Mission, BattleMode BattleMode, UIEnum Lobby, int WaveGroup, string BattlesOfDay)
{
    public static readonly MatchKind Ranked = new(PvpMatchControl.RankedMode, 301, BattleMode.Pvp, UIEnum.PvpMainUI, 100, StrConst.PvpDailyFreeBattleCount)
    {
        GetScore = static () => Match.GetPvpRankScore(),
        CountDefeats = static () => Match.GetContinuousFailCount(),
        ForgetDefeats = static () => Match.ResetContinousFailCount(),
        GetLastResult = static () => Match.LastGameWinIsWin,
        MarkStart = static () => Match.StartGameMark = true,
        GetItems = static () => Windows.GetUI<PvpMainUI>()?.GetAllUseItem(),
        CountFree = static () => PvpMatchControl.FreeBattlesOfDay,
        GetPrice = static () => new UserItemData(Currency.Diamonds, Constants.PvpBattleDiamondCount),
        RobotsForBeginners = 1,
    };

    public static readonly MatchKind Survival = new(PvpMatchControl.SurvivalMode, 302, BattleMode.SurPvp, UIEnum.SurPvp, 101, StrConst.SurPvpDailyCount)
    {
        GetScore = static () => Match.SurGetPvpRankScore(),
        CountDefeats = static () => Match.SurGetContinuousFailCount(),
        ForgetDefeats = static () => Match.SurResetContinousFailCount(),
        GetLastResult = static () => Match.SurLastGameWinIsWin,
        MarkStart = static () => Match.SurStartGameMark = true,
        GetItems = static () => Windows.GetUI<SurPvpMainUI>()?.GetAllUseItem(),
        CountFree = static () => Constants.DailySurPvpTime,
        GetPrice = static () => new UserItemData(Constants.SurPvpDiamond[0], Constants.SurPvpDiamond[1]),
    };

    public required Func<int> GetScore { get; init; }

    /// <summary>How many matches the player has lost in a row.</summary>
    public required Func<int> CountDefeats { get; init; }

    public required Action ForgetDefeats { get; init; }

    /// <summary>Returns the result of the last match: 1 if the player has won, 2 if the player has lost, 0 if there was none yet.</summary>
    public required Func<int> GetLastResult { get; init; }

    public required Action MarkStart { get; init; }

    /// <summary>Returns the support items that the player has chosen in the lobby, or null if the lobby is closed.</summary>
    public required Func<List<int>?> GetItems { get; init; }

    /// <summary>Returns how many battles of a day are free.</summary>
    public required Func<int> CountFree { get; init; }

    /// <summary>How many free battles are left today.</summary>
    public int FreeLeft => CountFree() - DailyDataControl.I.GetData(BattlesOfDay);

    /// <summary>The price of each battle after the free ones.</summary>
    public required Func<UserItemData> GetPrice { get; init; }

    /// <summary>How many robots a room may have if the player's score is lower than the score with which new players begin.</summary>
    public int RobotsForBeginners { get; init; }

    private static PvpMatchControl Match => PvpMatchControl.I;

    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    public static MatchKind Of(int mode) => mode == PvpMatchControl.SurvivalMode ? Survival : Ranked;
}
