/*
 * Lists the windows of the endless mode: the lane of levels, its rules and the leaderboard.
 * ReachLevel writes the progress into stored data ahead of the window, while ChooseLevel and
 * FillLeaderboard send messages that an open window has to receive and therefore run as then
 * steps.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class EndlessLaneExamples : WindowExamples
{
    // Frames until the animated lane has reached its end.
    private const int LaneAnimationFrames = 240;

    /// <summary>
    /// Covers names that are hard to display: other scripts, markup, an empty name and a very long
    /// one. Their number is also the largest count that FillLeaderboard accepts.
    /// </summary>
    private static readonly string[] PlayerNames =
    [
        "Okra Jones", "小满", "Frieda", "<color=#ff0000>Thiago</color>", "Defne", "", "Somebody with quite a long name indeed",
        "Océane", "Sixten", "Tilda",
    ];

    protected override IEnumerable<WindowExample> All =>
    [
        For<EndlessModeMainUI>(Beginner, [], given: static () => ReachLevel(1), frames: LaneAnimationFrames),
        For<EndlessModeMainUI>(MaxedOut, [], given: static () => ReachLevel(31), frames: LaneAnimationFrames),
        For<EndlessModeMainUI>(Midway, [], given: static () => ReachLevel(14), frames: LaneAnimationFrames),
        For<EndlessModeMainUI>(Midway, [], given: static () => ReachLevel(14), then: static _ => ChooseLevel(200015), frames: LaneAnimationFrames),
        For<EndlessRuleUI>(Midway, []),
        For<ChallengeRankUI>(Midway, [], given: static () => ReachLevel(14)),
        For<ChallengeRankUI>(Midway, [], given: static () => ReachLevel(14), then: static _ => FillLeaderboard(PlayerNames.Length)),
        For<ChallengeRankUI>(MaxedOut, [], given: static () => ReachLevel(31), then: static _ => FillLeaderboard(2)),
    ];

    /// <summary>
    /// Level ids are 200000 plus the level. ReachLevel(14) stores 200014 as the current level and
    /// marks 200001 to 200013 as finished; for level 1, the loop marks none.
    /// </summary>
    private static void ReachLevel(int level)
    {
        SetDataManager.Instance.SetData("EndlessLevelID_", 200000 + level);
        for (var passed = 1; passed < level; passed++)
            PlayDataControl.I.SetData($"EndlessLevelFinish_{200000 + passed}", 2);
        // Removes the rewards of past weeks, because their window would cover the lane.
        DailyDataControl.I.SetData(StrConst.SendRankRwd, 0);
        // Comes last, when all the progress it may show has been stored.
        ChallengeControl.I.ShowEndlessMap();
    }

    /// <summary>
    /// Expects the full id, such as 200015, unlike ReachLevel, which takes the bare level.
    /// </summary>
    private static void ChooseLevel(int level) => MsgDispatcher.SendMessage(StrConst.ChangeLevel, level);

    /// <summary>
    /// Imitates the server's answer to a ranking query, so no connection is needed. Places count
    /// from 1 and scores fall from 20, so two entries get 20 and 19.
    /// </summary>
    private static void FillLeaderboard(int count)
    {
        var entries = Enumerable.Range(0, count).Select(static place => new RRQDD
        {
            no = place + 1,
            score = 20 - place,
            ext = new RRQDD_EXT { uid = 7000 + place, nickName = PlayerNames[place] },
        });
        // The number 137 lies beyond the places in the list, which end at 10 at most.
        MsgDispatcher.SendMessage(MyGlobalEventType.Rank_Reveiver, new Response_Rank_Query
        {
            data = new Response_Rank_Query_Data { list = [.. entries], no = 137 },
        });
    }
}
