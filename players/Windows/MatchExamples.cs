using Proj_pavik;
using Proj_pavik.PbClientMsg;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;
using static Proj_pavik.PvpMatchControl;

namespace Pavik.Players;

/// <summary>Examples of the windows of matches in both modes, from the lobby to the win box.</summary>
public sealed class MatchExamples : WindowExamples
{
    private static PvpMatchControl Match => PvpMatchControl.I;

    protected override IEnumerable<WindowExample> All =>
    [
        For<BetaModeUI>(New),
        For<BetaModeUI>(Midway),
        For<BetaModeUI>(Owner),
        For<PvpMainUI>(New),
        For<PvpMainUI>(Midway, given: static () => DailyDataControl.I.SetData(StrConst.PvpDailyGetRewardCount, 2)),
        For<PvpMainUI>(Owner, given: static () => DailyDataControl.I.SetData(StrConst.PvpDailyFreeBattleCount, FreeBattlesPerDay)),
        For<PvpMatchingUI>(Midway, given: MeetOpponent),
        For<PvpMatchingUI>(Midway, given: MeetOpponent, then: static window => window.EnterRoom()),
        For<PvpMatchingUI>(Midway, given: MeetOpponent, then: Await),
        For<PvpMatchInfoUI>(Midway, given: static () => Fly(12480, 8520), then: static window => Show(window, 74, 46)),
        For<PvpMatchInfoUI>(Owner, given: static () => Fly(900, 2350), then: static window => Show(window, 0, 100)),
        For<PvpWaitingSettleUI>(Midway),
        For<PvpSettlementUI>(Midway, [true, 16, -12], static () => WinMatch(12480, 8520)),
        For<PvpSettlementUI>(Midway, [false, -12, 16], static () => Fly(8520, 12480)),
        For<PvpSettlementUI>(Midway, [false, -162, 16], static () => Fly(8520, 12480)),
        For<PvpSettlementUI>(Owner, [true, 14, -10], static () => Fly(21340, 19870)),
        For<PvpSettleRewardUI>(Midway, [16, RankedMode], static () => WinMatch(12480, 8520), frames: 20),
        For<PvpSettleRewardUI>(Midway, [16, RankedMode], static () => WinMatch(12480, 8520), frames: 150),
        For<SurPvpMainUI>(New),
        For<SurPvpMainUI>(Midway, given: static () => SetWeeklyWins(3)),
        For<SurPvpMainUI>(Owner, given: static () => DailyDataControl.I.SetData(StrConst.SurPvpDailyCount, 3)),
        For<SurPvpItemUI>(Midway),
        For<SurPvpRewardUI>(New),
        For<SurPvpRewardUI>(Midway, given: static () => SetWeeklyWins(3)),
        For<SurPvpRewardUI>(Owner, given: static () => SetWeeklyWins(11)),
        For<SurPvpMatchInfoUI>(Midway, given: static () => Fly(12480, 8520), then: static window => Show(window, 74, 46), frames: 70),
        For<SurPvpMatchInfoUI>(Midway, given: static () => Fly(900, 2350), then: ShowTricksAndEmojis, frames: 25),
        For<SurPvpSettleUI>(Midway, [true, 16], static () => WinSurvivalMatch(12480, 8520)),
        For<SurPvpSettleUI>(Owner, [false, -12], Fall),
    ];

    private static void SetWeeklyWins(int wins)
    {
        Match.SetSurPvpWinTime(wins);
        Match.SetRewardState(1, 1);
    }

    private static void MeetOpponent()
    {
        Match.Mode = RankedMode;
        Match.State = PLayerStateEnum.Matching;
        Match.MyPlayerData = CreatePlayerData("Pemberton", avatar: 2, "gb", rankScore: 1160, stars: 3);
        Match.EnemyPlayerData = CreatePlayerData("Marlow", avatar: 5, "br", rankScore: 1108, stars: 2);
    }

    private static PvpPlayerData CreatePlayerData(string name, int avatar, string flag, int rankScore, int stars) => new()
    {
        nickName = name, avatar = avatar, flag = flag, rankScore = rankScore, totalRank = 3100 + (100 * stars),
        shipIds = [.. PlayerShipDictionary.GetParamList().Where(ship => ship.Star == stars).Take(2).Select(static ship => ship.id)],
    };

    private static void Await(PvpMatchingUI window)
    {
        window.EnterRoom();
        window.AllReady();
    }

    private static void Fly(int mine, int others)
    {
        BattleExamples.ReadyBattle();
        MeetOpponent();
        Match.TempPackages.Clear();
        Match.CurScore = mine;
        Match.EnemyScore = others;
        Match.IsShipLost = false;
        Match.EnemyDie = false;
        StageConstData.ShowDead = true;
        StageConstData.DeadTime = 108;
    }

    private static void WinMatch(int mine, int others)
    {
        Fly(mine, others);
        DailyDataControl.I.SetData(StrConst.PvpDailyGetRewardCount, 3);
        Match.TempPackages.AddRange(STRItemDictionary.GetParamList().Take(3).Select(static item => new UserTempPackage(item.id, 2)));
        TempDataManager.Instance.AddTempPackages(Match.TempPackages, keepPending: true);
    }

    private static void WinSurvivalMatch(int mine, int others)
    {
        WinMatch(mine, others);
        SetWeeklyWins(3);
        DailyDataControl.I.SetData(StrConst.SurPvpDailyRewardCount, 2);
        Match.Mode = SurvivalMode;
        Match.EnemyDie = true;
    }

    // The player's ship is destroyed, but the player has more points than the opponent.
    private static void Fall()
    {
        Fly(12480, 8520);
        Match.Mode = SurvivalMode;
        Match.IsShipLost = true;
    }

    private static void ShowTricksAndEmojis(SurPvpMatchInfoUI window)
    {
        Show(window, 100, 80);
        window.UpdateMyEmoji(1);
        window.UpdateEnemyEmoji(3);
        window.ShowSelectSkill([1, 4, 8]);
        window.ShowSkillTip(LangText.GetText("Trick_harbourFog"), isDefence: false);
    }

    private static void Show(PvpMatchInfoUI window, int mine, int others)
    {
        Show((MatchPlayersUI)window, mine, others);
        window.UpdateMyWave(7);
        window.UpdateEnemyWave(6);
    }

    private static void Show(MatchPlayersUI window, int mine, int others)
    {
        window.UpdateMyScore(Match.CurScore);
        window.UpdateEnemyScore(Match.EnemyScore);
        window.UpdateMyShipHp(mine);
        window.UpdateEnemyShipHp(others);
        window.Death_Left(mine);
        window.Death_Right(others);
        window.UpdateMyFireLv(6);
        window.UpdateEnemyFireLv(10);
    }
}
