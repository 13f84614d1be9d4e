using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>What sets ranked matches and survival apart on the way into a battle.</summary>
/// <param name="WaveGroup">Where the waves are drawn from.</param>
/// <param name="BattlesOfDay">Counts those that were free.</param>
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

    /// <summary>In a row.</summary>
    public required Func<int> CountDefeats { get; init; }

    public required Action ForgetDefeats { get; init; }

    /// <summary>1 won, 2 lost, 0 none yet.</summary>
    public required Func<int> GetLastResult { get; init; }

    public required Action MarkStart { get; init; }

    /// <summary>The support items that were chosen in the lobby, if it is open.</summary>
    public required Func<List<int>?> GetItems { get; init; }

    /// <summary>How many battles of a day are free.</summary>
    public required Func<int> CountFree { get; init; }

    /// <summary>How many of those are left today.</summary>
    public int FreeLeft => CountFree() - DailyDataControl.I.GetData(BattlesOfDay);

    /// <summary>Of each battle after the free ones.</summary>
    public required Func<UserItemData> GetPrice { get; init; }

    /// <summary>How many robots a room may have for players below the first score.</summary>
    public int RobotsForBeginners { get; init; }

    private static PvpMatchControl Match => PvpMatchControl.I;

    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    public static MatchKind Of(int mode) => mode == PvpMatchControl.SurvivalMode ? Survival : Ranked;
}
