/*
 * Answers four leaderboard requests from standings that the account database keeps, and returns
 * null for other requests. Two requests save and page through scores. The other two, under
 * "/rank", use the same stored standings but ask the database for race places. Both ways of saving
 * go through ValidateAndSaveScore, which checks the token's owner and the text lengths first. The
 * returned objects can contain lazy lists, so part of the loading happens only when the caller
 * serializes them.
 */
using System.Globalization;
using Pavik.LocalService.Accounts;
using static Pavik.LocalService.Accounts.AccountJson;

namespace Pavik.LocalService.Leaderboards;

/// <summary>Answers the requests about leaderboards. Some rank players by score, others by who was first to reach a level.</summary>
internal sealed class LeaderboardRequestHandler(AccountDatabase accounts)
{
    /// <summary>The path of the leaderboards of scores. The other leaderboards are part of the account service's addresses.</summary>
    public const string RootPath = "/mini-toplist";

    private const int AllTimeCategory = 1;
    /// <summary>
    /// Caps the entries per board in one answer, whatever range the request asks for.
    /// </summary>
    private const int MaxEntries = 100;
    private const int MaxBoards = 100;
    private const int MaxTextLength = 100;

    private static readonly object EmptyData = new();

    /// <inheritdoc cref="AccountRequestHandler.AnswerRequest"/>
    public object? AnswerRequest(string request, string? token, ReadOnlySpan<byte> body) => request switch
    {
        "POST /mini-toplist/knock" => SaveScore(accounts.Authorize(token), Read<ScoreRequest>(body)),
        "POST /mini-toplist/query" => LoadPage(accounts.Authorize(token), Read<PageRequest>(body)),
        "POST /rank/push" => SaveRaceEntry(accounts.Authorize(token), Read<RaceEntryRequest>(body)),
        "POST /rank/query" when accounts.Authorize(token) != 0 => LoadRaceLeaders(Read<RaceLeadersRequest>(body)),
        _ => null,
    };

    private static void RequireAllTimeBoard(int category)
    {
        if (category != AllTimeCategory)
            throw new AccountRefusedException(AccountError.Refused, "The server keeps only all-time leaderboards.");
    }

    /// <summary>
    /// Compares the uid as text with the plain decimal form of the account's number, so for account
    /// 7 only "7" passes, not "07".
    /// </summary>
    private static void RequireTokenOwner(long player, string uid)
    {
        if (uid != player.ToString(CultureInfo.InvariantCulture))
            throw new AccountRefusedException(AccountError.Refused, "The token belongs to another player.");
    }

    private void ValidateAndSaveScore(long player, string uid, string board, int score, string name, string avatar)
    {
        RequireTokenOwner(player, uid);
        // Checks the longest of the three texts. Exactly 100 characters are still accepted.
        if (Math.Max(board.Length, Math.Max(name.Length, avatar.Length)) > MaxTextLength)
            throw new AccountRefusedException(AccountError.Refused, "The name of the leaderboard, the player or the avatar is too long.");
        accounts.SaveScore(player, board, score, name, avatar);
    }

    private object SaveScore(long player, ScoreRequest request)
    {
        RequireAllTimeBoard(request.Category);
        // An empty nick is kept; only a missing or null one falls back to the other name, and then
        // to empty text.
        ValidateAndSaveScore(player, request.Uid, request.Name, request.Score, request.Ext.Nick ?? request.Ext.NickName ?? "", request.Ext.Avatar);
        return EmptyData;
    }

    private object LoadPage(long player, PageRequest request)
    {
        RequireAllTimeBoard(request.Category);
        RequireTokenOwner(player, request.Uid);
        var count = Math.Clamp(request.Count, 0, MaxEntries);
        // Pages count from 0, and negative ones become 0. The offset uses the limited count: page
        // 2 with a count of 500 starts at 200. The long zero makes the product a long, so a large
        // page number can't overflow.
        var offset = Math.Max(0L, request.Page) * count;
        var own = accounts.FindStanding(request.Name, player);
        return new
        {
            name = request.Name,
            category = request.Category,
            page = request.Page,
            count,
            offset,
            no = own?.Place ?? 0,
            score = own?.Score ?? 0,
            list = accounts.LoadStandings(request.Name, offset, count).Select(static standing => new
            {
                no = standing.Place,
                score = standing.Score,
                // Two parts of the game read this answer, and expect the name under different keys.
                ext = new { uid = $"{standing.Uid}", nick = standing.Name, nickName = standing.Name, avatar = standing.Avatar, level = standing.Score },
            }),
        };
    }

    private object SaveRaceEntry(long player, RaceEntryRequest request)
    {
        var who = request.Detail;
        // A level that is already saved stays, because a higher one would rank as reached later.
        var level = accounts.FindStanding(request.Category, player)?.Score ?? who.Level;
        // Saves the entry even if a level exists, so the name and avatar are updated: with level
        // 12 saved and 15 sent, 12 is written again with the new name.
        ValidateAndSaveScore(player, who.Uid, request.Category, level, who.Name, who.Avatar);
        // The place is looked up after saving, so the player has a standing by then even on a
        // first entry.
        return new { category = request.Category, number = accounts.FindStanding(request.Category, player, isRace: true)!.Place };
    }

    private object LoadRaceLeaders(RaceLeadersRequest request)
    {
        var start = Math.Max(0, request.StartIndex);
        // The end index is inclusive: 0 to 9 gives 10 entries, and an end before the start gives
        // 0. Adding a long 1 avoids an overflow at the largest int.
        var count = (int)Math.Clamp(request.EndIndex + 1L - start, 0, MaxEntries);
        return new
        {
            dataList = request.CategoryList.Take(MaxBoards).OfType<string>().Select(board => new
            {
                category = board,
                rankList = accounts.LoadStandings(board, start, count, isRace: true).Select(static standing => new
                {
                    index = standing.Place - 1,
                    detail = new { uid = $"{standing.Uid}", level = standing.Score, name = standing.Name, avatar = standing.Avatar },
                }),
            }),
        };
    }

    /// <summary>
    /// All three members may be missing, but the avatar may not be an explicit null, because the
    /// JSON options enforce the nullable annotations.
    /// </summary>
    private sealed record PlayerProfile(string? Nick = null, string? NickName = null, string Avatar = "");

    private sealed record ScoreRequest(string Uid, string Name, int Category, int Score, PlayerProfile Ext);

    private sealed record PageRequest(string Uid, string Name, int Category, int Page, int Count);

    private sealed record RaceEntry(string Uid, int Level, string Name, string Avatar);

    private sealed record RaceEntryRequest(string Category, RaceEntry Detail);

    private sealed record RaceLeadersRequest(string?[] CategoryList, int StartIndex, int EndIndex);
}
