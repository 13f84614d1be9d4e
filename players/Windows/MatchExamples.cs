/*
 * Builds the state of a match in the shared PvpMatchControl, then opens the windows that read it.
 * The helpers stack: MeetOpponent sets the two players, SetUpMatch adds a battle and the scores,
 * and WinMatch and WinSurvivalMatch add rewards on top. As the lower helpers reset values, a
 * caller has to make its own changes after calling them. The `then` steps drive windows that
 * expect live updates, by calling their update methods with fixed numbers.
 */
using Proj_pavik;
using Proj_pavik.PbClientMsg;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;
using static Proj_pavik.PvpMatchControl;

namespace Pavik.Players;

/// <summary>Examples of the windows of matches in both modes, from the lobby to the win box.</summary>
public sealed class MatchExamples : WindowExamples
{
    /// <summary>
    /// Bears the name of its type, so the code below can write PvpMatchControl for the shared
    /// instance. It is read anew at each use and not kept.
    /// </summary>
    private static PvpMatchControl PvpMatchControl => PvpMatchControl.I;

    protected override IEnumerable<WindowExample> All =>
    [
        For<BetaModeUI>(Beginner),
        For<BetaModeUI>(Midway),
        For<BetaModeUI>(MaxedOut),
        For<PvpMainUI>(Beginner),
        For<PvpMainUI>(Midway, given: static () => DailyDataControl.I.SetData(StrConst.PvpDailyGetRewardCount, 2)),
        For<PvpMainUI>(MaxedOut, given: static () => DailyDataControl.I.SetData(StrConst.PvpDailyFreeBattleCount, FreeBattlesPerDay)),
        For<PvpMatchingUI>(Midway, given: MeetOpponent),
        For<PvpMatchingUI>(Midway, given: MeetOpponent, then: static window => window.EnterRoom()),
        For<PvpMatchingUI>(Midway, given: MeetOpponent, then: MakeAllReady),
        For<PvpMatchInfoUI>(Midway, given: static () => SetUpMatch(12480, 8520), then: static window => ShowMatchState(window, 74, 46)),
        For<PvpMatchInfoUI>(MaxedOut, given: static () => SetUpMatch(900, 2350), then: static window => ShowMatchState(window, 0, 100)),
        For<PvpWaitingSettleUI>(Midway),
        For<PvpSettlementUI>(Midway, [true, 16, -12], static () => WinMatch(12480, 8520)),
        For<PvpSettlementUI>(Midway, [false, -12, 16], static () => SetUpMatch(8520, 12480)),
        For<PvpSettlementUI>(Midway, [false, -162, 16], static () => SetUpMatch(8520, 12480)),
        For<PvpSettlementUI>(MaxedOut, [true, 14, -10], static () => SetUpMatch(21340, 19870)),
        For<PvpSettleRewardUI>(Midway, [16, RankedMode], static () => WinMatch(12480, 8520), frames: 20),
        For<PvpSettleRewardUI>(Midway, [16, RankedMode], static () => WinMatch(12480, 8520), frames: 150),
        For<SurPvpMainUI>(Beginner),
        For<SurPvpMainUI>(Midway, given: static () => SetWeeklyWins(3)),
        For<SurPvpMainUI>(MaxedOut, given: static () => DailyDataControl.I.SetData(StrConst.SurPvpDailyCount, 3)),
        For<SurPvpItemUI>(Midway),
        For<SurPvpRewardUI>(Beginner),
        For<SurPvpRewardUI>(Midway, given: static () => SetWeeklyWins(3)),
        For<SurPvpRewardUI>(MaxedOut, given: static () => SetWeeklyWins(11)),
        For<SurPvpMatchInfoUI>(Midway, given: static () => SetUpMatch(12480, 8520), then: static window => ShowMatchState(window, 74, 46), frames: 70),
        For<SurPvpMatchInfoUI>(Midway, given: static () => SetUpMatch(900, 2350), then: ShowTricksAndEmojis, frames: 25),
        For<SurPvpSettleUI>(Midway, [true, 16], static () => WinSurvivalMatch(12480, 8520)),
        For<SurPvpSettleUI>(MaxedOut, [false, -12], LoseShip),
    ];

    /// <summary>
    /// Gives the same reward state whatever the number of wins, so the examples with 3 and 11 wins
    /// differ just in the count.
    /// </summary>
    private static void SetWeeklyWins(int wins)
    {
        PvpMatchControl.SetSurPvpWinTime(wins);
        PvpMatchControl.SetRewardState(1, 1);
    }

    /// <summary>
    /// Sets the ranked mode, also when called through SetUpMatch. Helpers for the survival mode
    /// therefore set their mode afterwards.
    /// </summary>
    private static void MeetOpponent()
    {
        PvpMatchControl.Mode = RankedMode;
        PvpMatchControl.State = PLayerStateEnum.Matching;
        PvpMatchControl.MyPlayerData = CreatePlayerData("Pemberton", avatar: 2, "gb", rankScore: 1160, stars: 3);
        PvpMatchControl.EnemyPlayerData = CreatePlayerData("Marlow", avatar: 5, "br", rankScore: 1108, stars: 2);
    }

    /// <summary>
    /// Derives rank and ships from the stars: 3 stars give a totalRank of 3100 + 300 = 3400, and 2
    /// stars give 3300. The ships are the first two in the table with that number of stars, or
    /// fewer if the table has fewer.
    /// </summary>
    private static PvpPlayerData CreatePlayerData(string name, int avatar, string flag, int rankScore, int stars) => new()
    {
        nickName = name, avatar = avatar, flag = flag, rankScore = rankScore, totalRank = 3100 + (100 * stars),
        shipIds = [.. PlayerShipDictionary.GetParamList().Where(ship => ship.Star == stars).Take(2).Select(static ship => ship.id)],
    };

    /// <summary>
    /// Enters the room before reporting that all are ready, in the order in which a match goes
    /// through these steps.
    /// </summary>
    private static void MakeAllReady(PvpMatchingUI window)
    {
        window.EnterRoom();
        window.AllReady();
    }

    /// <summary>
    /// Takes the scores of the player and the opponent, not their ships' health. It resets what
    /// other examples may have left in the shared control, so that their order doesn't matter to
    /// these values.
    /// </summary>
    private static void SetUpMatch(int mine, int others)
    {
        BattleExamples.PrepareBattle();
        MeetOpponent();
        // Empties the rewards that WinMatch adds, which would otherwise pile up from one example
        // to the next.
        PvpMatchControl.TempPackages.Clear();
        PvpMatchControl.CurScore = mine;
        PvpMatchControl.EnemyScore = others;
        // LoseShip and WinSurvivalMatch set these two flags on the shared control, so they go back
        // to false here.
        PvpMatchControl.IsShipLost = false;
        PvpMatchControl.EnemyDie = false;
        StageConstData.ShowDead = true;
        StageConstData.DeadTime = 108;
    }

    private static void WinMatch(int mine, int others)
    {
        // Has to come first, because it clears TempPackages, which is filled below with two each
        // of the first three items.
        SetUpMatch(mine, others);
        DailyDataControl.I.SetData(StrConst.PvpDailyGetRewardCount, 3);
        PvpMatchControl.TempPackages.AddRange(STRItemDictionary.GetParamList().Take(3).Select(static item => new UserTempPackage(item.id, 2)));
        TempDataManager.Instance.AddTempPackages(PvpMatchControl.TempPackages, keepPending: true);
    }

    private static void WinSurvivalMatch(int mine, int others)
    {
        // Runs before the changes below, because it leads to SetUpMatch, which sets the ranked
        // mode and clears EnemyDie.
        WinMatch(mine, others);
        SetWeeklyWins(3);
        DailyDataControl.I.SetData(StrConst.SurPvpDailyRewardCount, 2);
        PvpMatchControl.Mode = SurvivalMode;
        PvpMatchControl.EnemyDie = true;
    }

    // The player's ship is destroyed, but the player has more points than the opponent.
    private static void LoseShip()
    {
        // Gives the player 12480 points against 8520. The mode and the lost ship follow after it,
        // because this call would overwrite both.
        SetUpMatch(12480, 8520);
        PvpMatchControl.Mode = SurvivalMode;
        PvpMatchControl.IsShipLost = true;
    }

    /// <summary>
    /// Fills the shared parts of the window first, then lays emojis, a choice of three tricks and a
    /// tip over them.
    /// </summary>
    private static void ShowTricksAndEmojis(SurPvpMatchInfoUI window)
    {
        ShowMatchState(window, 100, 80);
        window.UpdateMyEmoji(1);
        window.UpdateEnemyEmoji(3);
        window.ShowSelectSkill([1, 4, 8]);
        window.ShowSkillTip(LangText.GetText("Trick_harbourFog"), isDefence: false);
    }

    private static void ShowMatchState(PvpMatchInfoUI window, int mine, int others)
    {
        // The cast picks the overload for MatchPlayersUI. Without it, this method would call
        // itself without end.
        ShowMatchState((MatchPlayersUI)window, mine, others);
        window.UpdateMyWave(7);
        window.UpdateEnemyWave(6);
    }

    /// <summary>
    /// Here `mine` and `others` are the health of the ships, while the scores come from
    /// PvpMatchControl. SetUpMatch must therefore have run before.
    /// </summary>
    private static void ShowMatchState(MatchPlayersUI window, int mine, int others)
    {
        window.UpdateMyScore(PvpMatchControl.CurScore);
        window.UpdateEnemyScore(PvpMatchControl.EnemyScore);
        window.UpdateMyShipHp(mine);
        window.UpdateEnemyShipHp(others);
        // Takes the same health as the bars above, so the two can't disagree: with 0 and 100, the
        // left side gets 0 in both calls.
        window.Death_Left(mine);
        window.Death_Right(others);
        window.UpdateMyFireLv(6);
        window.UpdateEnemyFireLv(10);
    }
}
