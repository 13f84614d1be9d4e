namespace Pavik.LocalService.Accounts;

/// <content>What a tourist has played for goes to the account that he logs in to.</content>
internal sealed partial class AccountDatabase
{
    private const string TakeoverTable = "CREATE TABLE IF NOT EXISTS takeovers (uid INTEGER PRIMARY KEY, tourist INTEGER NOT NULL UNIQUE);";

    /// <summary>
    /// Moves a tourist's data to an account that has none yet, with the next request of the account; the tourist begins anew.
    /// A game that never hears of this goes on as the tourist, who still has all he had, and may try again.
    /// </summary>
    /// <returns>The account that the token stands for.</returns>
    /// <exception cref="AccountRefusal">The token is not valid, the account has data, or the other one is no tourist's.</exception>
    public long TakeOver(string? token, string touristId)
    {
        lock (access)
        {
            var (uid, tourist) = (OwnerOf(token), UidOf(touristId));
            if (HasData(uid))
                throw new AccountRefusal(AccountError.Refused, "The account has data of its own.");
            // A database that was lost knows no tourist: nothing to move then, the game uploads its own copy.
            if (tourist == uid || Read("SELECT tourist FROM accounts WHERE uid = $tourist", ("$tourist", tourist)) is 0L)
                throw new AccountRefusal(AccountError.Refused, "Only a tourist's data can be taken over.");
            Execute("INSERT OR REPLACE INTO takeovers VALUES ($uid, $tourist)", ("$uid", uid), ("$tourist", tourist));
            return uid;
        }
    }

    private bool HasData(long uid) => Read("SELECT 1 FROM saves WHERE uid = $uid", ("$uid", uid)) is not null;

    private void ForgetTakeoverFrom(long tourist) => Execute("DELETE FROM takeovers WHERE tourist = $tourist", ("$tourist", tourist));

    private void FinishTakeover(long uid)
    {
        if (Read("SELECT tourist FROM takeovers WHERE uid = $uid", ("$uid", uid)) is not long tourist)
            return;
        using var change = connection.BeginTransaction();
        ForgetTakeoverFrom(tourist);
        if (Execute("UPDATE saves SET uid = $uid WHERE uid = $tourist", ("$uid", uid), ("$tourist", tourist)) > 0)
            Execute("UPDATE accounts SET uploaded = (uid = $uid) WHERE uid IN ($uid, $tourist)", ("$uid", uid), ("$tourist", tourist));
        // Or the same gifts would come once more, and nobody would be who stands on the leaderboards.
        foreach (var table in (ReadOnlySpan<string>)["scores", .. TablesOfGifts])
            Execute($"UPDATE OR REPLACE {table} SET uid = $uid WHERE uid = $tourist", ("$uid", uid), ("$tourist", tourist));
        change.Commit();
    }
}
