/*
 * Lists the windows of the challenges: their menu, rules, rewards and outcomes. Progress is
 * written to the stored player data before a window needs it. The win windows take their rewards
 * from the pending packages in TempDataManager instead of arguments, and the defeat windows reuse
 * the battles that BattleExamples prepares.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class ChallengeExamples : WindowExamples
{
    /// <summary>
    /// Cast because arguments are passed as objects, and a boxed enum value can't be unboxed as a
    /// different type without care.
    /// </summary>
    private const int BossMode = (int)ChallengeUI.ChallengeMode.Boss;
    private const int EndlessMode = (int)ChallengeUI.ChallengeMode.Endless;
    private const int AuroraPlateItemId = 67303;

    protected override IEnumerable<WindowExample> All =>
    [
        For<ChallengeUI>(Beginner, []),
        For<ChallengeUI>(Midway, []),
        For<ChallengeUI>(MaxedOut, []),
        For<BossMainUI>(Beginner, []),
        For<BossMainUI>(MaxedOut, [], given: static () => BeatBoss(100001)),
        For<ChallengeRuleUI>(MaxedOut, [], given: static () => ChallengeControl.I.EnterBossMainUI()),
        For<ChallengeRewardUI>(MaxedOut, [BossMode], given: static () => PlayDataManager.Instance.AddBeatBossCount(100001)),
        For<ChallengeRewardUI>(MaxedOut, [EndlessMode], given: static () => SetDataManager.Instance.SetData("EndlessLevelID_", 200012)),
        For<ChallengeWinUI>(Midway, [], given: static () => AddPendingRewards([new(1001, 1200), new(3001, 4), new(2002, 1)]), frames: 120),
        For<ChallengeDefeatUI>(Midway, [], BattleExamples.PrepareBattle),
        For<ChallengeDefeatUI>(Midway, [], BattleExamples.RunOutOfTime),
        For<ResourceChallengeUI>(Beginner, []),
        For<ResourceChallengeUI>(MaxedOut, []),
        For<RSChallengeWinUI>(Midway, [], given: static () => AddPendingRewards([new(3001, 4), new(AuroraPlateItemId, 1)]), frames: 120),
    ];

    /// <summary>
    /// Writes two separate entries whose keys end in the boss's id, such as
    /// BeatSingleBossDegree_100001.
    /// </summary>
    private static void BeatBoss(int boss)
    {
        PlayDataControl.I.SetData(StrConst.BossFirstKillReward + boss, 1);
        PlayDataControl.I.SetData($"BeatSingleBossDegree_{boss}", 1);
    }

    private static void AddPendingRewards(List<UserItemData> rewards)
    {
        // The battle is set up before the rewards are added, so its initialization can't follow
        // and disturb them.
        BattleExamples.PrepareBattle();
        TempDataManager.Instance.AddTempPackages(rewards, keepPending: false);
    }
}
