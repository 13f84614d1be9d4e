/*
 * Lists the windows of a ranked match in the order in which a match goes, each with the player who
 * sees it. The state lives in the shared PvpMatchControl: Meet sets the two opponents, Fly adds a
 * battle and the scores, and Win adds rewards on top. Actions that need an open window, such as
 * Await and Show, are passed as then.
 */
using Proj_pavik;
using Proj_pavik.PbClientMsg;
using Proj_pavik.UI.MainMenu;
using static Pavik.Gallery.KnownPlayer;
using static Proj_pavik.PvpMatchControl;

namespace Pavik.Gallery;

/// <summary>Ranked matches, from the lobby to the win box.</summary>
internal sealed class MatchExamples : WindowExamples
{
    private static PvpMatchControl Match => PvpMatchControl.I;

    protected override IEnumerable<WindowExample> All =>
    [
        For<BetaModeUI>(New),
        For<BetaModeUI>(Midway),
        For<BetaModeUI>(Owner),
        For<PvpMainUI>(New),
        For<PvpMainUI>(Midway, given: static () => DailyDataControl.I.SetData(StrConst.PvpDailyGetRewardCount, 2)),
        For<PvpMainUI>(Owner, given: static () => DailyDataControl.I.SetData(StrConst.PvpDailyFreeBattleCount, FreeBattlesOfDay)),
        For<PvpMatchingUI>(Midway, given: Meet),
        For<PvpMatchingUI>(Midway, given: Meet, then: static window => window.EnterRoom()),
        For<PvpMatchingUI>(Midway, given: Meet, then: Await),
        For<PvpMatchInfoUI>(Midway, given: static () => Fly(12480, 8520), then: static window => Show(window, 74, 46)),
        For<PvpMatchInfoUI>(Owner, given: static () => Fly(900, 2350), then: static window => Show(window, 0, 100)),
        For<PvpWaitingSettleUI>(Midway),
        For<PvpSettlementUI>(Midway, [true, 16, -12], static () => Win(12480, 8520)),
        For<PvpSettlementUI>(Midway, [false, -12, 16], static () => Fly(8520, 12480)),
        For<PvpSettlementUI>(Owner, [true, 14, -10], static () => Fly(21340, 19870)),
        For<PvpSettleRewardUI>(Midway, [16, RankedMode], static () => Win(12480, 8520), frames: 20),
        For<PvpSettleRewardUI>(Midway, [16, RankedMode], static () => Win(12480, 8520), frames: 150),
    ];

    /// <summary>
    /// The matching windows use this alone, and Fly calls it too, so both opponents are the same
    /// throughout the match.
    /// </summary>
    private static void Meet()
    {
        (Match.Mode, Match.State) = (RankedMode, PLayerStateEnum.Matching);
        Match.MyPlayerData = Describe("Pemberton", avatar: 2, "gb", rankScore: 1160, stars: 3);
        Match.EnemyPlayerData = Describe("Marlow", avatar: 5, "br", rankScore: 1108, stars: 2);
    }

    /// <summary>
    /// Ships are the first two with that number of stars, or fewer if the table has fewer. The
    /// total rank follows from the stars as well: 3 gives 3400, 2 gives 3300.
    /// </summary>
    private static PvpPlayerData Describe(string name, int avatar, string flag, int rankScore, int stars) => new()
    {
        nickName = name, avatar = avatar, flag = flag, rankScore = rankScore, totalRank = 3100 + (100 * stars),
        shipIds = [.. PlayerShipDictionary.GetParamList().Where(ship => ship.Star == stars).Take(2).Select(static ship => ship.id)],
    };

    /// <summary>
    /// Goes one step further than the example before it, which stops after EnterRoom.
    /// </summary>
    private static void Await(PvpMatchingUI window)
    {
        window.EnterRoom();
        window.AllReady();
    }

    /// <summary>
    /// Clears TempPackages, so a match prepared by this alone has no rewards, even one shown as
    /// won, such as 21340 to 19870.
    /// </summary>
    private static void Fly(int mine, int others)
    {
        BattleExamples.ReadyBattle();
        Meet();
        Match.TempPackages.Clear();
        (Match.CurScore, Match.EnemyScore) = (mine, others);
        (StageConstData.ShowDead, StageConstData.DeadTime) = (true, 108);
    }

    /// <summary>
    /// Fly has to come first, because it would clear the packages added below. The same packages
    /// then go to TempDataManager, marked as pending.
    /// </summary>
    private static void Win(int mine, int others)
    {
        Fly(mine, others);
        DailyDataControl.I.SetData(StrConst.PvpDailyGetRewardCount, 3);
        Match.TempPackages.AddRange(STRItemDictionary.GetParamList().Take(3).Select(static item => new UserTempPackage(item.id, 2)));
        TempDataManager.Instance.AddTempPackages(Match.TempPackages, keepPending: true);
    }

    /// <summary>
    /// Takes the scores from Match, so Fly must have run before. The two numbers passed in serve
    /// both the ship's HP and the Death calls: 74 and 46 beside scores of 12480 and 8520.
    /// </summary>
    private static void Show(PvpMatchInfoUI window, int mine, int others)
    {
        window.UpdateMyScore(Match.CurScore);
        window.UpdateEnemyScore(Match.EnemyScore);
        window.UpdateMyShipHp(mine);
        window.UpdateEnemyShipHp(others);
        window.Death_Left(mine);
        window.Death_Right(others);
        window.UpdateMyWave(7);
        window.UpdateEnemyWave(6);
        window.UpdateMyFireLv(6);
        window.UpdateEnemyFireLv(10);
    }
}
