/*
 * Lists examples of the ladder of infinity missions, its rewards and its leaderboards. WinLevels
 * gives the player progress, and FillLeaderboards builds on it by sending made-up answers through
 * MsgDispatcher. The two Create methods shape the entries of those answers from a place or a board
 * number, so each run shows the same names and scores.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class LadderExamples : WindowExamples
{
    /// <summary>
    /// Mixes scripts, accents, a space and markup tags, so that the lists have to cope with each.
    /// CreateBoardWithLeader reads indexes 1 to 3, so at least four names are needed.
    /// </summary>
    private static readonly string[] PlayerNames = ["Frieda", "Okra Jones", "小满", "<b>Thiago</b>", "Océane", "Sixten"];

    protected override IEnumerable<WindowExample> All =>
    [
        For<NIMissionUI>(Beginner),
        For<NIMissionUI>(MaxedOut, given: static () => WinLevels(10)),
        For<NIMissionUI>(MaxedOut, given: static () => WinLevels(13)),
        For<NIMissionUI>(MaxedOut, given: static () => WinLevels(60)),
        For<NIPassRewardUI>(Beginner),
        For<NIPassRewardUI>(MaxedOut, given: static () => WinLevels(15)),
        For<NewInfinityRankUI>(Beginner),
        For<NewInfinityRankUI>(MaxedOut, given: FillLeaderboards),
        For<NewInfinityRankListUI>(Beginner, [0, 4]),
        For<NewInfinityRankListUI>(MaxedOut, [2, 51], given: FillLeaderboards),
        For<NewInfinityRankListUI>(MaxedOut, [0, 4], given: FillLeaderboards),
        For<NIImpactRankUI>(Beginner),
        For<NIImpactRankUI>(MaxedOut, given: FillLeaderboards),
    ];

    /// <summary>
    /// Passes the levels one by one from 1 upwards, as a player would. Zero passes none.
    /// </summary>
    private static void WinLevels(int levels)
    {
        for (var level = 1; level <= levels; level++)
            NewInfinityControl.I.PassNIMission(level);
    }

    // Fills the leaderboards as the service would, with the player on place 37.
    private static void FillLeaderboards()
    {
        WinLevels(15);
        // Restarts the minute until the next refresh, which would replace the answers below.
        NewInfinityControl.I.RankDataUpdate();
        // Sends 25 pages of 20 places, which makes places 1 to 500.
        for (var page = 0; page < 25; page++)
        {
            // Pages count from 0 but places from 1: page 1 holds places 21 to 40, and so the
            // player's place 37.
            var places = Enumerable.Range(page * 20 + 1, 20).Select(CreateRankEntry);
            MsgDispatcher.SendMessage(MyGlobalEventType.GetRankResponse, new GetRankResponseData
            {
                data = new GetRankData { page = page, no = 37, list = [.. places] },
            });
        }

        MsgDispatcher.SendMessage(MyGlobalEventType.QueryRankResponse, new QueryRankResponseData
        {
            data = new QueryRankDataParent { dataList = [.. Enumerable.Range(1, 3).Select(CreateBoardWithLeader)] },
        });
        NewInfinityControl.I.SetImpactRankRewardState(2000, 2);
    }

    /// <summary>
    /// Scores drop by one at each tenth place. Place 37 gets 60 - 3 = 57, the name at 37 % 6 = 1,
    /// "Okra Jones", and the avatar at 37 % 9 = 1. The avatar table needs at least nine rows.
    /// </summary>
    private static RankStruct CreateRankEntry(int place) => new()
    {
        no = place,
        score = 60 - place / 10,
        ext = new RankExtendedData { nick = PlayerNames[place % PlayerNames.Length], avatar = PlayerAvatarDictionary.GetParamList()[place % 9].avatarSprite },
    };

    /// <summary>
    /// Board 2 gets the category "NIRank-GG_20" and the name at index 2 as its single leader.
    /// </summary>
    private static QueryRankData CreateBoardWithLeader(int board) => new()
    {
        category = $"NIRank-GG_{10 * board}",
        rankList = [new QueryRankDataChild { detail = new PushRankDetail { name = PlayerNames[board], avatar = "pilot_sol" } }],
    };
}
