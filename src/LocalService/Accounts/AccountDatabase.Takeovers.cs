namespace Pavik.LocalService.Accounts;

/// <content>Moves a tourist's progress to the account that the tourist logs in to.</content>
internal sealed partial class AccountDatabase
{
    private const string CreateTakeoverTableSql = "CREATE TABLE IF NOT EXISTS takeovers (uid INTEGER PRIMARY KEY, tourist INTEGER NOT NULL UNIQUE);";

    /// <summary>
    /// Allows an account without data to take over the data of a tourist. The data is moved with the account's next request, which leaves the tourist
    /// empty. A game that never gets this answer continues as the tourist, whose data is still complete, and can try again.
    /// </summary>
    /// <returns>The account that has logged in with this token.</returns>
    /// <exception cref="AccountRefusedException">The token is not valid, the account has data, or the other account does not belong to a tourist.</exception>
    public long PrepareTakeover(string? token, string touristId)
    {
        lock (accessLock)
        {
            var uid = GetTokenOwner(token);
            var tourist = ComputeUid(touristId);
            if (HasSavedData(uid))
                throw new AccountRefusedException(AccountError.Refused, "The account already has data, so it cannot take over a tourist's.");
            // An unknown tourist is accepted: after the loss of a database there is nothing to move, and the game uploads its own copy.
            if (tourist == uid || ReadValue("SELECT tourist FROM accounts WHERE uid = $tourist", ("$tourist", tourist)) is 0L)
                throw new AccountRefusedException(AccountError.Refused, "Only a tourist's data can be taken over.");
            Execute("INSERT OR REPLACE INTO takeovers VALUES ($uid, $tourist)", ("$uid", uid), ("$tourist", tourist));
            return uid;
        }
    }

    private bool HasSavedData(long uid) => ReadValue("SELECT 1 FROM saves WHERE uid = $uid", ("$uid", uid)) is not null;

    private void DeleteTakeoverFrom(long tourist) => Execute("DELETE FROM takeovers WHERE tourist = $tourist", ("$tourist", tourist));

    private void FinishTakeover(long uid)
    {
        if (ReadValue("SELECT tourist FROM takeovers WHERE uid = $uid", ("$uid", uid)) is not long tourist)
            return;
        using var change = connection.BeginTransaction();
        DeleteTakeoverFrom(tourist);
        if (Execute("UPDATE saves SET uid = $uid WHERE uid = $tourist", ("$uid", uid), ("$tourist", tourist)) > 0)
            Execute("UPDATE accounts SET uploaded = (uid = $uid) WHERE uid IN ($uid, $tourist)", ("$uid", uid), ("$tourist", tourist));
        // Moves the scores and the record of received gifts, too. Otherwise the account would get the same gifts again, and lose its places on leaderboards.
        foreach (var table in (ReadOnlySpan<string>)["scores", .. GiftTableNames])
            Execute($"UPDATE OR REPLACE {table} SET uid = $uid WHERE uid = $tourist", ("$uid", uid), ("$tourist", tourist));
        change.Commit();
    }
}
