using Pavik.LocalService.Leaderboards;

namespace Pavik.LocalService.Accounts;

/// <content>The best score of each account on each leaderboard.</content>
internal sealed partial class AccountDatabase
{
    // Of equal scores the earlier one ranks higher; the column "turn" holds their order.
    private const string CreateScoreTableSql = """
        CREATE TABLE IF NOT EXISTS scores (
            uid INTEGER NOT NULL, board TEXT NOT NULL, score INTEGER NOT NULL, turn INTEGER NOT NULL, name TEXT NOT NULL, avatar TEXT NOT NULL,
            PRIMARY KEY (board, uid)) WITHOUT ROWID;
        """;

    /// <summary>Saves a score. If it is not higher than the saved one, only the name and the picture are changed.</summary>
    public void SaveScore(long uid, string board, int score, string name, string avatar)
    {
        lock (accessLock)
            Execute(
                """
                INSERT INTO scores VALUES ($uid, $board, $score, (SELECT ifnull(max(turn), 0) + 1 FROM scores), $name, $avatar)
                ON CONFLICT DO UPDATE SET name = excluded.name, avatar = excluded.avatar,
                    score = max(score, excluded.score), turn = iif(excluded.score > score, excluded.turn, turn)
                """,
                ("$uid", uid), ("$board", board), ("$score", score), ("$name", name), ("$avatar", avatar));
    }

    /// <returns>The accounts on the leaderboard, the best one first.</returns>
    /// <param name="offset">How many of the best accounts are skipped.</param>
    /// <param name="isRace">Whether the account that was first ranks highest, whatever its score.</param>
    public List<Standing> LoadStandings(string board, long offset, int count, bool isRace = false)
        => ReadStandings(isRace, "ORDER BY place LIMIT $count OFFSET $offset", ("$board", board), ("$offset", offset), ("$count", count));

    /// <inheritdoc cref="LoadStandings" path="/param"/>
    /// <returns>The place of an account; null if it has no score on this leaderboard.</returns>
    public Standing? FindStanding(string board, long uid, bool isRace = false)
        => ReadStandings(isRace, "WHERE uid = $uid", ("$board", board), ("$uid", uid)).SingleOrDefault();

    private List<Standing> ReadStandings(bool isRace, string which, params ReadOnlySpan<(string Name, object Value)> values)
    {
        var order = isRace ? "turn" : "score DESC, turn";
        lock (accessLock)
        {
            using var command = CreateCommand(
                $"SELECT * FROM (SELECT row_number() OVER (ORDER BY {order}) AS place, uid, score, name, avatar FROM scores WHERE board = $board) {which}",
                values);
            using var rows = command.ExecuteReader();
            var standings = new List<Standing>();
            while (rows.Read())
                standings.Add(new Standing(rows.GetInt32(0), rows.GetInt64(1), rows.GetInt32(2), rows.GetString(3), rows.GetString(4)));
            return standings;
        }
    }
}
