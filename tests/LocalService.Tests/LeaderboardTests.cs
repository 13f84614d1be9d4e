/*
 * Checks two kinds of ranking through HTTP requests: score boards, where a better score moves a
 * player up, and level categories, where whoever arrived first stays ahead. Each test starts its
 * own service and logs players in as pairs of uid and token, because a submission carries both and
 * they must belong together. SubmitScore and Query wrap the score board requests, and Query turns
 * an answer into one line of text, so that a whole page and the asker's own place are compared at
 * once.
 */
namespace Pavik.LocalService.Tests;

public sealed class LeaderboardTests
{
    [Fact]
    public async Task TheBestScoreStaysAndTheEarlierOfEqualScoresLeads()
    {
        await using var service = await TestService.Start();
        var (ann, bob, cat) = (await LogIn(service, "ann"), await LogIn(service, "bob"), await LogIn(service, "cat"));
        await SubmitScore(service, ann, 20, "Ann");
        await SubmitScore(service, bob, 30, "Bob");
        // Ann reaches 30 after bob, so she stays behind him. Bob's later 5 doesn't lower his 30,
        // but its name replaces the old one: "1 Bobby 30, 2 Ann 30".
        await SubmitScore(service, ann, 30, "Ann");
        await SubmitScore(service, bob, 5, "Bobby");
        // A score on another board must not show up on Rank_1, where cat's own place reads 0 0.
        await SubmitScore(service, cat, 99, "Cat", board: "Rank_2");

        Assert.Equal("1 Bobby 30, 2 Ann 30; own 2 30", await Query(service, ann, count: 20));
        // Pages count from 0, so page 1 with one entry each holds the second place.
        Assert.Equal("2 Ann 30; own 0 0", await Query(service, cat, page: 1, count: 1));
        // The page times the count exceeds a 32-bit integer. The answer must be an empty list,
        // still with bob's own place.
        Assert.Equal("; own 1 30", await Query(service, bob, page: int.MaxValue, count: 20));

        await service.Ask("/data/unreg", new { mode = 0 }, bob.Token);
        // Deleting an account removes its score, and the places behind it move up.
        Assert.Equal("1 Ann 30; own 1 30", await Query(service, ann, count: 20));
    }

    [Fact]
    public async Task TheFirstPlayerToReachALevelStaysFirst()
    {
        await using var service = await TestService.Start();
        var (ann, bob) = (await LogIn(service, "ann"), await LogIn(service, "bob"));
        Assert.Equal(1, await PushAndGetRank(ann, "Ann"));
        // Neither bob's higher level nor ann's second push changes the order. The query below
        // shows ann's new name but still level 10.
        Assert.Equal(2, await PushAndGetRank(bob, "Bob", level: 99_999));
        Assert.Equal(1, await PushAndGetRank(ann, "Anna", level: 100_000));
        // The end index is inclusive: 0 to 0 returns one entry although two players are ranked.
        // The null category is left out, while one without players gets an empty list.
        var answer = await service.Ask("/rank/query", new { categoryList = new[] { "L_10", null, "L_20" }, startIndex = 0, endIndex = 0 }, bob.Token);
        Assert.Equal(
            $$$"""{"dataList":[{"category":"L_10","rankList":[{"index":0,"detail":{"uid":"{{{ann.Uid}}}","level":10,"name":"Anna","avatar":"pilot_sol"}}]}"""
            + """,{"category":"L_20","rankList":[]}]}""",
            answer.GetProperty("data").GetRawText());

        // The service answers at most a hundred of the categories that a request names.
        answer = await service.Ask("/rank/query", new { categoryList = Enumerable.Repeat("L_10", 200_000), startIndex = 0, endIndex = 0 }, bob.Token);
        Assert.Equal(100, answer.GetProperty("data").GetProperty("dataList").GetArrayLength());

        // Returns the rank that the push itself reports.
        async Task<int> PushAndGetRank((string Uid, string Token) player, string name, int level = 10)
        {
            var detail = new { uid = player.Uid, level, name, avatar = "pilot_sol" };
            var pushed = await service.Ask("/rank/push", new { category = "L_10", detail }, player.Token);
            return pushed.GetProperty("data").GetProperty("number").GetInt32();
        }
    }

    [Fact]
    public async Task PlayersScoreOnlyForThemselvesAndTouristsKeepTheirScore()
    {
        await using var service = await TestService.Start();
        var (tourist, bob) = (await LogIn(service, "device", channel: "0"), await LogIn(service, "bob", channel: "4"));
        // Three submissions must fail: another player's uid with bob's token, an unknown token,
        // and a name of 101 characters. The empty board afterwards shows that none of them was
        // stored.
        Assert.Equal(1, await SubmitScore(service, (tourist.Uid, bob.Token), 10, "Bob"));
        Assert.Equal(1004, await SubmitScore(service, (tourist.Uid, "guess"), 10, "Bob"));
        Assert.Equal(1, await SubmitScore(service, bob, 10, new string('b', 101)));
        Assert.Equal("; own 0 0", await Query(service, bob, count: 20));

        Assert.Equal(0, await SubmitScore(service, tourist, 10, "Tilda"));
        await service.Ask("/data/private/update", new { datas = new Dictionary<string, string> { ["Ship"] = "1" } }, tourist.Token);
        await service.Ask("/data/bind", new { guestUserId = "device", userId = "bob" }, bob.Token);
        // The tourist's score now counts as bob's own, still under the name it was submitted with.
        Assert.Equal("1 Tilda 10; own 1 10", await Query(service, bob, count: 20));
    }

    /// <summary>
    /// The uid becomes text here because the requests send it as a JSON string, and the level
    /// ranking returns it as one.
    /// </summary>
    private static async Task<(string Uid, string Token)> LogIn(TestService service, string user, string? channel = null)
    {
        var login = await service.LogIn(user, channel: channel);
        return ($"{login.GetProperty("uid")}", login.GetProperty("token").GetString()!);
    }

    /// <returns>The code of the answer.</returns>
    private static async Task<int> SubmitScore(TestService service, (string Uid, string Token) player, int score, string nickName, string board = "Rank_1")
    {
        // Query reads the name from this nested object but the score from the entry around it, so
        // both places carry the score.
        var ext = new { nickName, score, uid = player.Uid };
        var request = new { uid = player.Uid, name = board, score, category = 1, incr = false, ext };
        return (await service.Ask("/../mini-toplist/knock", request, player.Token)).GetProperty("code").GetInt32();
    }

    /// <summary>
    /// Gives, for example, "2 Ann 30; own 0 0": the page's entries, then the asker's own place and
    /// score, which are 0 without a score. An empty page leaves nothing before the semicolon.
    /// </summary>
    private static async Task<string> Query(TestService service, (string Uid, string Token) player, int count, int page = 0)
    {
        var request = new { uid = player.Uid, name = "Rank_1", category = 1, page, count, offset = "" };
        var data = (await service.Ask("/../mini-toplist/query", request, player.Token)).GetProperty("data");
        var places = data.GetProperty("list").EnumerateArray()
            .Select(static place => $"{place.GetProperty("no")} {place.GetProperty("ext").GetProperty("nickName")} {place.GetProperty("score")}");
        return $"{string.Join(", ", places)}; own {data.GetProperty("no")} {data.GetProperty("score")}";
    }
}
