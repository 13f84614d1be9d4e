using Pavik.LocalService.Mails;

namespace Pavik.LocalService.Accounts;

/// <content>Stores what each account has done with its mails, and which gift codes it has used.</content>
internal sealed partial class AccountDatabase
{
    private const string CreateGiftTablesSql = """
        CREATE TABLE IF NOT EXISTS mail_begins (uid INTEGER PRIMARY KEY, time INTEGER NOT NULL);
        CREATE TABLE IF NOT EXISTS mail_states (uid INTEGER NOT NULL, mail INTEGER NOT NULL, state INTEGER NOT NULL, PRIMARY KEY (uid, mail)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS used_codes (uid INTEGER NOT NULL, code INTEGER NOT NULL, PRIMARY KEY (uid, code)) WITHOUT ROWID;
        """;

    private static readonly string[] GiftTableNames = ["mail_begins", "mail_states", "used_codes"];

    /// <returns>The time when the account first requested its mails. The first call sets it.</returns>
    public DateTimeOffset GetOrSetMailStartTime(long uid)
    {
        lock (accessLock)
        {
            // The earliest time counts, otherwise a clock that was ahead at the first request would keep all letters back until then.
            Execute(
                "INSERT INTO mail_begins VALUES ($uid, $time) ON CONFLICT DO UPDATE SET time = min(time, excluded.time)",
                ("$uid", uid), ("$time", clock.GetUtcNow().ToUnixTimeMilliseconds()));
            return DateTimeOffset.FromUnixTimeMilliseconds((long)ReadValue("SELECT time FROM mail_begins WHERE uid = $uid", ("$uid", uid))!);
        }
    }

    /// <returns>The states of the account's mails. Mails that the account hasn't touched are left out.</returns>
    public Dictionary<long, MailState> LoadMailStates(long uid)
    {
        lock (accessLock)
        {
            using var command = CreateCommand("SELECT mail, state FROM mail_states WHERE uid = $uid", ("$uid", uid));
            using var rows = command.ExecuteReader();
            var states = new Dictionary<long, MailState>();
            while (rows.Read())
                states.Add(rows.GetInt64(0), (MailState)rows.GetInt32(1));
            return states;
        }
    }

    /// <summary>Saves the state of these mails. A mail never goes back to an earlier state.</summary>
    public void SaveMailStates(long uid, IEnumerable<long> mails, MailState state)
    {
        lock (accessLock)
        {
            using var change = connection.BeginTransaction();
            foreach (var mail in mails)
                Execute(
                    "INSERT INTO mail_states VALUES ($uid, $mail, $state) ON CONFLICT DO UPDATE SET state = max(state, excluded.state)",
                    ("$uid", uid), ("$mail", mail), ("$state", (int)state));
            change.Commit();
        }
    }

    public bool HasUsedCode(long uid, int code)
    {
        lock (accessLock)
            return ReadValue("SELECT 1 FROM used_codes WHERE uid = $uid AND code = $code", ("$uid", uid), ("$code", code)) is not null;
    }

    public void SaveUsedCode(long uid, int code)
    {
        lock (accessLock)
            Execute("INSERT INTO used_codes VALUES ($uid, $code) ON CONFLICT DO NOTHING", ("$uid", uid), ("$code", code));
    }
}
