using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class EndlessLaneExamples : WindowExamples
{
    // Frames until the animated lane has reached its end.
    private const int Grown = 240;

    private static readonly string[] Names =
    [
        "Okra Jones", "小满", "Frieda", "<color=#ff0000>Thiago</color>", "Defne", "", "Somebody with quite a long name indeed",
        "Océane", "Sixten", "Tilda",
    ];

    protected override IEnumerable<WindowExample> All =>
    [
        For<EndlessModeMainUI>(New, [], given: static () => ReachLevel(1), frames: Grown),
        For<EndlessModeMainUI>(Owner, [], given: static () => ReachLevel(31), frames: Grown),
        For<EndlessModeMainUI>(Midway, [], given: static () => ReachLevel(14), frames: Grown),
        For<EndlessModeMainUI>(Midway, [], given: static () => ReachLevel(14), then: static _ => Choose(200015), frames: Grown),
        For<EndlessRuleUI>(Midway, []),
        For<ChallengeRankUI>(Midway, [], given: static () => ReachLevel(14)),
        For<ChallengeRankUI>(Midway, [], given: static () => ReachLevel(14), then: static _ => SendRankings(Names.Length)),
        For<ChallengeRankUI>(Owner, [], given: static () => ReachLevel(31), then: static _ => SendRankings(2)),
    ];

    private static void ReachLevel(int level)
    {
        SetDataManager.Instance.SetData("EndlessLevelID_", 200000 + level);
        for (var passed = 1; passed < level; passed++)
            PlayDataControl.I.SetData($"EndlessLevelFinish_{200000 + passed}", 2);
        // Removes the rewards of past weeks, because their window would cover the lane.
        DailyDataControl.I.SetData(StrConst.SendRankRwd, 0);
        ChallengeControl.I.ShowMap();
    }

    private static void Choose(int level) => MsgDispatcher.SendMessage(StrConst.ChangeLevel, level);

    private static void SendRankings(int count)
    {
        var entries = Enumerable.Range(0, count).Select(static place => new RRQDD
        {
            no = place + 1,
            score = 20 - place,
            ext = new RRQDD_EXT { uid = 7000 + place, nickName = Names[place] },
        });
        MsgDispatcher.SendMessage(MyGlobalEventType.Rank_Reveiver, new Response_Rank_Query
        {
            data = new Response_Rank_Query_Data { list = [.. entries], no = 137 },
        });
    }
}
