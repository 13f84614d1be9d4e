using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;

namespace Pavik.LocalService.Accounts;

/// <summary>The database with the accounts, their saved data and their last logins. Its file can only be read by the user who owns it.</summary>
internal sealed partial class AccountDatabase : IDisposable
{
    private const int MaxRememberedLogins = 10;

    /// <summary>How many seconds to wait if another program is using the file. Games do not wait much longer for an answer.</summary>
    private const int BusyTimeoutSeconds = 3;

    private const int BusyErrorCode = 5;
    private const int CorruptErrorCode = 11;
    private const int DiskFullErrorCode = 13;
    private const int InvalidFileErrorCode = 26;

    private const string CreateTablesSql = """
        PRAGMA foreign_keys = ON;
        CREATE TABLE IF NOT EXISTS accounts (
            uid INTEGER PRIMARY KEY, user_id TEXT NOT NULL UNIQUE, tourist INTEGER NOT NULL, uploaded INTEGER NOT NULL, extension TEXT NOT NULL);
        CREATE TABLE IF NOT EXISTS devices (uid INTEGER NOT NULL, device TEXT NOT NULL, PRIMARY KEY (uid, device)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS saves (uid INTEGER NOT NULL, key TEXT NOT NULL, text TEXT NOT NULL, version INTEGER NOT NULL, PRIMARY KEY (uid, key));
        CREATE TABLE IF NOT EXISTS logins (id INTEGER PRIMARY KEY AUTOINCREMENT, uid INTEGER NOT NULL, time INTEGER NOT NULL, token BLOB UNIQUE);
        CREATE INDEX IF NOT EXISTS logins_of_account ON logins (uid, id);
        CREATE TABLE IF NOT EXISTS saves_at_login (
            login INTEGER NOT NULL REFERENCES logins ON DELETE CASCADE, key TEXT NOT NULL, text TEXT NOT NULL, version INTEGER NOT NULL,
            PRIMARY KEY (login, key));
        """;

    private readonly Lock accessLock = new();
    private readonly SqliteConnection connection;
    private readonly TimeProvider clock;

    private AccountDatabase(string file, TimeProvider clock)
    {
        this.clock = clock;
        var settings = new SqliteConnectionStringBuilder { DataSource = file, Pooling = false, DefaultTimeout = BusyTimeoutSeconds };
        connection = new SqliteConnection(settings.ToString());
        try
        {
            connection.Open();
            if (ReadValue("PRAGMA quick_check(1)") is not "ok")
                throw new SqliteException("Parts of the file are damaged.", CorruptErrorCode);
            Execute(CreateTablesSql + CreateGiftTablesSql + CreateScoreTableSql + CreateTakeoverTableSql);
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    /// <summary>Opens the database. A damaged file is renamed and replaced by an empty one: the games have all progress too, and upload it again.</summary>
    public static AccountDatabase Open(string folder, TimeProvider clock)
    {
        CreatePrivateFolder(folder);
        var file = Path.Combine(folder, "Accounts.db");
        try
        {
            CreatePrivateFile(file);
            return new AccountDatabase(file, clock);
        }
        catch (SqliteException failure) when (failure.SqliteErrorCode is CorruptErrorCode or InvalidFileErrorCode)
        {
            var aside = Path.Combine(folder, $"Accounts.damaged-{clock.GetUtcNow().ToUnixTimeMilliseconds()}.db");
            File.Move(file, aside);
            File.Delete(file + "-journal");
            CreatePrivateFile(file);
            Console.Error.WriteLine($"The server cannot read its accounts, so it has moved them to '{aside}' and starts without any: {failure.Message}");
            return new AccountDatabase(file, clock);
        }
    }

    /// <summary>Whether later requests may succeed after this failure.</summary>
    public static bool IsTransientFailure(SqliteException failure) => failure.SqliteErrorCode is BusyErrorCode or DiskFullErrorCode;

    /// <summary>Logs an account in. This ends its earlier login, and saves a copy of its present data.</summary>
    public LoginResult Login(string userId, string device, bool tourist)
    {
        lock (accessLock)
        {
            using var change = connection.BeginTransaction();
            var uid = ComputeUid(userId);
            DeleteTakeoverFrom(uid);
            var isNewPlayer = !HasSavedData(uid);
            Execute(
                "INSERT INTO accounts VALUES ($uid, $user, $tourist, 0, '') ON CONFLICT DO NOTHING",
                ("$uid", uid), ("$user", userId), ("$tourist", tourist));
            var isNewDevice = Execute("INSERT INTO devices VALUES ($uid, $device) ON CONFLICT DO NOTHING", ("$uid", uid), ("$device", device)) == 1;
            var isDataUploaded = (long)ReadValue("SELECT uploaded FROM accounts WHERE uid = $uid", ("$uid", uid))! != 0;
            var extension = (string)ReadValue("SELECT extension FROM accounts WHERE uid = $uid", ("$uid", uid))!;

            var token = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));
            var login = (long)ReadValue(
                "INSERT INTO logins (uid, time, token) VALUES ($uid, $time, $token) RETURNING id",
                ("$uid", uid), ("$time", clock.GetUtcNow().ToUnixTimeMilliseconds()), ("$token", HashToken(token)))!;
            Execute("INSERT INTO saves_at_login SELECT $login, key, text, version FROM saves WHERE uid = $uid", ("$login", login), ("$uid", uid));
            Execute(
                "DELETE FROM logins WHERE uid = $uid AND id NOT IN (SELECT id FROM logins WHERE uid = $uid ORDER BY id DESC LIMIT $count)",
                ("$uid", uid), ("$count", MaxRememberedLogins));
            change.Commit();
            return new LoginResult(uid, token, isNewPlayer, isDataUploaded, isNewDevice && !isNewPlayer, extension);
        }
    }

    /// <returns>The account that has logged in with this token.</returns>
    /// <exception cref="AccountRefusedException">The token is unknown, or the account has logged in again since.</exception>
    public long Authorize(string? token)
    {
        lock (accessLock)
        {
            var uid = GetTokenOwner(token);
            FinishTakeover(uid);
            return uid;
        }
    }

    /// <summary>Deletes all data of the account. The next login creates a new, empty one.</summary>
    public void DeleteAccount(long uid)
    {
        lock (accessLock)
        {
            using var change = connection.BeginTransaction();
            foreach (var table in (ReadOnlySpan<string>)["accounts", "devices", "saves", "logins", "scores", "takeovers", .. GiftTableNames])
                Execute($"DELETE FROM {table} WHERE uid = $uid", ("$uid", uid));
            change.Commit();
        }
    }

    /// <returns>The data of these keys. Keys without data are left out.</returns>
    public Dictionary<string, SavedText> LoadSavedTexts(long uid, IEnumerable<string> keys)
    {
        lock (accessLock)
        {
            using var command = CreateCommand("SELECT text, version FROM saves WHERE uid = $uid AND key = $key", ("$uid", uid), ("$key", ""));
            var found = new Dictionary<string, SavedText>();
            foreach (var key in keys)
            {
                command.Parameters["$key"].Value = key;
                using var row = command.ExecuteReader();
                if (row.Read())
                    found[key] = new SavedText(row.GetString(0), row.GetInt32(1));
            }

            return found;
        }
    }

    /// <returns>The new version of each key. An empty text is not saved, and its version is -1.</returns>
    public Dictionary<string, int> SaveTexts(long uid, IReadOnlyDictionary<string, string?> texts)
    {
        lock (accessLock)
        {
            using var change = connection.BeginTransaction();
            var versions = texts.ToDictionary(entry => entry.Key, entry => string.IsNullOrEmpty(entry.Value)
                ? SavedText.None.Version
                : (int)(long)ReadValue(
                    "INSERT INTO saves VALUES ($uid, $key, $text, 0) ON CONFLICT DO UPDATE SET text = excluded.text, version = version + 1 RETURNING version",
                    ("$uid", uid), ("$key", entry.Key), ("$text", entry.Value))!);
            change.Commit();
            return versions;
        }
    }

    public void MarkDataUploaded(long uid)
    {
        lock (accessLock)
            Execute("UPDATE accounts SET uploaded = 1 WHERE uid = $uid", ("$uid", uid));
    }

    /// <summary>Saves a text about the user, which is part of the answer to every later login.</summary>
    public void SaveUserExtension(long uid, string extension)
    {
        lock (accessLock)
            Execute("UPDATE accounts SET extension = $extension WHERE uid = $uid", ("$extension", extension), ("$uid", uid));
    }

    public void Dispose() => connection.Dispose();

    /// <summary>Calculates the account's number from the user's id, so that it is the same in every database. It is small enough to be exact in JSON.</summary>
    private static long ComputeUid(string userId)
        => 1 + (long)(BinaryPrimitives.ReadUInt64BigEndian(SHA256.HashData(Encoding.UTF8.GetBytes(userId))) >> 12);

    private long GetTokenOwner(string? token)
    {
        if (string.IsNullOrEmpty(token) || ReadValue("SELECT uid FROM logins WHERE token = $token", ("$token", HashToken(token))) is not long uid)
            throw new AccountRefusedException(AccountError.TokenUnknown, "The token belongs to no login.");
        var newest = (byte[]?)ReadValue("SELECT token FROM logins WHERE uid = $uid AND token IS NOT NULL ORDER BY id DESC LIMIT 1", ("$uid", uid));
        return HashToken(token).AsSpan().SequenceEqual(newest)
            ? uid
            : throw new AccountRefusedException(AccountError.TokenReplaced, "The account has since logged in elsewhere.");
    }

    private static byte[] HashToken(string token) => SHA256.HashData(Encoding.UTF8.GetBytes(token));

    /// <summary>Creates a folder that only this user can open. On Windows, the user's own folder is already private.</summary>
    private static void CreatePrivateFolder(string folder)
    {
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(folder);
        else
            Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }

    private static void CreatePrivateFile(string file)
    {
        File.Open(file, FileMode.OpenOrCreate).Dispose();
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserWrite);
    }

    private int Execute(string text, params ReadOnlySpan<(string Name, object Value)> values)
    {
        using var command = CreateCommand(text, values);
        return command.ExecuteNonQuery();
    }

    private object? ReadValue(string text, params ReadOnlySpan<(string Name, object Value)> values)
    {
        using var command = CreateCommand(text, values);
        return command.ExecuteScalar();
    }

    private SqliteCommand CreateCommand(string text, params ReadOnlySpan<(string Name, object Value)> values)
    {
        var command = connection.CreateCommand();
        command.CommandText = text;
        foreach (var (name, value) in values)
            command.Parameters.AddWithValue(name, value);
        return command;
    }
}
