using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The two kinds of matches, ranked and survival: everything that differs between them until the battle begins.</summary>
/// <param name="WaveGroupId">The group of <see cref="InfinityWave"/> from which the waves are drawn.</param>
/// <param name="DailyBattleCountKey">The key of the counter for today's free battles.</param>
internal sealed record MatchKind(int Mode, int MissionId, BattleMode BattleMode, UIEnum LobbyScreen, int WaveGroupId, string DailyBattleCountKey)
{
    public static readonly MatchKind Ranked = new(PvpMatchControl.RankedMode, 301, BattleMode.Pvp, UIEnum.PvpMainUI, 100, StrConst.PvpDailyFreeBattleCount)
    {
        GetScore = static () => PvpMatchControl.GetPvpRankScore(),
        GetDefeatStreak = static () => PvpMatchControl.GetContinuousFailCount(),
        ResetDefeatStreak = static () => PvpMatchControl.ResetContinousFailCount(),
        GetLastResult = static () => PvpMatchControl.LastGameWinIsWin,
        RecordMatchStart = static () => PvpMatchControl.StartGameMark = true,
        GetSelectedSupportItemIds = static () => UIModule.GetUI<PvpMainUI>()?.GetAllUseItem(),
        GetFreeBattlesPerDay = static () => PvpMatchControl.FreeBattlesPerDay,
        GetBattlePrice = static () => new UserItemData(Currency.Diamonds, Constants.PvpBattleDiamondCount),
        BeginnerRobotCount = 1,
    };

    public static readonly MatchKind Survival = new(PvpMatchControl.SurvivalMode, 302, BattleMode.SurPvp, UIEnum.SurPvp, 101, StrConst.SurPvpDailyCount)
    {
        GetScore = static () => PvpMatchControl.SurGetPvpRankScore(),
        GetDefeatStreak = static () => PvpMatchControl.SurGetContinuousFailCount(),
        ResetDefeatStreak = static () => PvpMatchControl.SurResetContinousFailCount(),
        GetLastResult = static () => PvpMatchControl.SurLastGameWinIsWin,
        RecordMatchStart = static () => PvpMatchControl.SurStartGameMark = true,
        GetSelectedSupportItemIds = static () => UIModule.GetUI<SurPvpMainUI>()?.GetAllUseItem(),
        GetFreeBattlesPerDay = static () => Constants.DailySurPvpTime,
        GetBattlePrice = static () => new UserItemData(Constants.SurPvpDiamond[0], Constants.SurPvpDiamond[1]),
    };

    public required Func<int> GetScore { get; init; }

    /// <summary>How many matches the player has lost in a row.</summary>
    public required Func<int> GetDefeatStreak { get; init; }

    public required Action ResetDefeatStreak { get; init; }

    /// <summary>Returns the result of the last match: 1 if the player has won, 2 if the player has lost, 0 if there was none yet.</summary>
    public required Func<int> GetLastResult { get; init; }

    public required Action RecordMatchStart { get; init; }

    /// <summary>Returns the support items that the player has chosen in the lobby, or null if the lobby is closed.</summary>
    public required Func<List<int>?> GetSelectedSupportItemIds { get; init; }

    /// <summary>Returns how many battles of a day are free.</summary>
    public required Func<int> GetFreeBattlesPerDay { get; init; }

    /// <summary>How many free battles are left today.</summary>
    public int RemainingFreeBattles => GetFreeBattlesPerDay() - DailyDataControl.I.GetData(DailyBattleCountKey);

    /// <summary>The price of each battle after the free ones.</summary>
    public required Func<UserItemData> GetBattlePrice { get; init; }

    /// <summary>How many robots a room may have if the player's score is lower than the score with which new players begin.</summary>
    public int BeginnerRobotCount { get; init; }

    private static PvpMatchControl PvpMatchControl => PvpMatchControl.I;

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    public static MatchKind FromMode(int mode) => mode == PvpMatchControl.SurvivalMode ? Survival : Ranked;
}
