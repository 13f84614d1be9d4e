using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class ChallengeExamples : WindowExamples
{
    private const int Bosses = (int)ChallengeUI.ChallengeMode.Boss;
    private const int Endless = (int)ChallengeUI.ChallengeMode.Endless;
    private const int AuroraPlateId = 67303;

    protected override IEnumerable<WindowExample> All =>
    [
        For<ChallengeUI>(New, []),
        For<ChallengeUI>(Midway, []),
        For<ChallengeUI>(Owner, []),
        For<BossMainUI>(New, []),
        For<BossMainUI>(Owner, [], given: static () => Beat(100001)),
        For<ChallengeRuleUI>(Owner, [], given: static () => ChallengeControl.I.EnterBossMainUI()),
        For<ChallengeRewardUI>(Owner, [Bosses], given: static () => PlayDataManager.Instance.AddBeatBossCount(100001)),
        For<ChallengeRewardUI>(Owner, [Endless], given: static () => SetDataManager.Instance.SetData("EndlessLevelID_", 200012)),
        For<ChallengeWinUI>(Midway, [], given: static () => WinRewards([new(1001, 1200), new(3001, 4), new(2002, 1)]), frames: 120),
        For<ChallengeDefeatUI>(Midway, [], BattleExamples.ReadyBattle),
        For<ChallengeDefeatUI>(Midway, [], BattleExamples.RunOutOfTime),
        For<ResourceChallengeUI>(New, []),
        For<ResourceChallengeUI>(Owner, []),
        For<RSChallengeWinUI>(Midway, [], given: static () => WinRewards([new(3001, 4), new(AuroraPlateId, 1)]), frames: 120),
    ];

    private static void Beat(int boss)
    {
        PlayDataControl.I.SetData(StrConst.BossFirstKillReward + boss, 1);
        PlayDataControl.I.SetData($"BeatSingleBossDegree_{boss}", 1);
    }

    private static void WinRewards(List<UserItemData> rewards)
    {
        BattleExamples.ReadyBattle();
        TempDataManager.Instance.AddTempPackages(rewards, keepPending: false);
    }
}
