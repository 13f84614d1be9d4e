/*
 * Plays a game client against a freshly started service and compares the answers' codes and raw
 * JSON with expected text. Each test starts its own service, logs users in, and passes the token
 * from a login on to later requests, since the token alone tells the service which account is
 * asking. Helpers at the end build request bodies, read tokens and codes, and compare answers.
 * Statements within a test depend on their order, because each login, update, bind or deletion
 * changes the state that the next answer shows.
 */
using System.Text.Json;
using Microsoft.Data.Sqlite;

namespace Pavik.LocalService.Tests;

public sealed class AccountTests
{
    /// <summary>
    /// The answers are compared as raw text, so the expected JSON must list Ship before Shop, as
    /// here.
    /// </summary>
    private static readonly object KeysRequestBody = new { keys = new[] { "Ship", "Shop" } };

    [Fact]
    public async Task AnAccountsDataIsFoundAgainOnASecondDevice()
    {
        await using var service = await TestService.Start();
        var login = await service.LogIn("ann");
        var token = GetToken(login);
        AssertLogin(login, isNewPlayer: true, isDataUploaded: false, isNewDevice: false);

        // An account without saves answers the two reads differently: the version request leaves
        // missing keys out, while the get request names each one with an empty text and version
        // -1.
        await AssertData(service, "/data/private/version", KeysRequestBody, token, """{"version":{}}""");
        await AssertData(service, "/data/private/get", KeysRequestBody, token, """{"data":{"Ship":"","Shop":""},"version":{"Ship":-1,"Shop":-1}}""");
        // Versions count from 0 per key. An empty text is no save: it answers -1 and leaves the
        // stored value alone. Ship goes 0, 1, then -1 for the empty text, yet the second device
        // still reads level 2 at version 1.
        await AssertData(service, "/data/private/update", CreateDataRequest("{\"level\":1}", ""), token, """{"version":{"Ship":0,"Shop":-1}}""");
        await AssertData(service, "/data/private/update", CreateDataRequest("{\"level\":2}", "[]"), token, """{"version":{"Ship":1,"Shop":0}}""");
        await AssertData(service, "/data/private/update", CreateDataRequest("", "[1]"), token, """{"version":{"Ship":-1,"Shop":1}}""");
        // Only the empty answer is checked here. The tourist test sees isDataUploaded turn true
        // without this request, so the flag below doesn't prove that it had an effect.
        await AssertData(service, "/data/user/uploaded", null, token, "{}");

        var second = await service.LogIn("ann", "second");
        AssertLogin(second, isNewPlayer: false, isDataUploaded: true, isNewDevice: true);
        Assert.Equal(login.GetProperty("uid").GetInt64(), second.GetProperty("uid").GetInt64());
        await AssertData(
            service, "/data/private/get", KeysRequestBody, GetToken(second),
            """{"data":{"Ship":"{\"level\":2}","Shop":"[1]"},"version":{"Ship":1,"Shop":1}}""");
        // The first device is still known after the second one logged in, so isNewDevice is false
        // again.
        AssertLogin(await service.LogIn("ann"), isNewPlayer: false, isDataUploaded: true, isNewDevice: false);
    }

    [Fact]
    public async Task PrivateDataIsHiddenFromOtherPlayers()
    {
        await using var service = await TestService.Start();
        var ann = await service.LogIn("ann");
        await service.Ask("/data/private/update", CreateDataRequest("ann", "2"), GetToken(ann));
        var bob = GetToken(await service.LogIn("bob"));
        var uid = ann.GetProperty("uid").GetInt64();
        // A visit to a player with private saves succeeds with code 0 and merely leaves the keys
        // out. The three dollar signs make only triple braces interpolate, so the single braces
        // stay JSON.
        await AssertData(service, "/data/visit/get", new { uid, keys = new[] { "Ship", "Shop" } }, bob, $$$"""{"uid":{{{uid}}},"data":{}}""");
    }

    [Fact]
    public async Task ATokenExpiresWithTheNextLoginOrTheAccountsDeletion()
    {
        await using var service = await TestService.Start();
        var first = GetToken(await service.LogIn("ann"));
        var second = GetToken(await service.LogIn("ann"));
        var other = GetToken(await service.LogIn("bob"));
        // In the order of the tokens: ann's first token was replaced by her second login (1019),
        // the second and bob's work (0), and an invented or missing token is unknown (1004).
        Assert.Equal("1019 0 0 1004 1004", await RequestAnswerCodes(first, second, other, "guess", null));

        var logout = await service.Ask("/data/unreg", new { mode = 0, userId = "ann" }, second);
        Assert.Equal(2, logout.GetProperty("data").GetProperty("state").GetInt32());
        // Deletion changes the answer for the first token from 1019 to 1004, as for an unknown
        // one, and bob's token is untouched.
        Assert.Equal("1004 1004 0", await RequestAnswerCodes(first, second, other));
        AssertLogin(await service.LogIn("ann"), isNewPlayer: true, isDataUploaded: false, isNewDevice: false);

        async Task<string> RequestAnswerCodes(params string?[] tokens)
        {
            // The requests run at the same time, but Task.WhenAll returns the answers in the order
            // of the tokens, so the joined codes can be compared by position.
            var answers = await Task.WhenAll(tokens.Select(token => service.Ask("/data/private/get", KeysRequestBody, token)));
            return string.Join(" ", answers.Select(GetAnswerCode));
        }
    }

    [Fact]
    public async Task ATouristsDataMovesOnceToAnAccountWithoutData()
    {
        await using var service = await TestService.Start();
        // Channel 0 marks the tourist; bob and ann log in through channel 4. Ann saves nothing, so
        // she can take over the tourist's data, while bob serves as a guest that must be refused.
        await service.Ask("/data/private/update", CreateDataRequest("tourist", "2"), GetToken(await service.LogIn("device", channel: "0")));
        await service.Ask("/data/private/update", CreateDataRequest("bob", "2"), GetToken(await service.LogIn("bob", channel: "4")));
        var ann = GetToken(await service.LogIn("ann", channel: "4"));

        Assert.NotEqual(0, GetAnswerCode(await service.Ask("/data/bind", CreateBindRequest("bob"), ann)));
        await service.Ask("/data/bind", CreateBindRequest("device"), ann);
        // The game never receives the service's answer, so it goes on playing without the account.
        var tourist = await service.LogIn("device", channel: "0");
        // The tourist's new login after the bind means that the data stay with the tourist: ann
        // has no versions, and both of the tourist's keys are still at 0.
        await AssertData(service, "/data/private/version", KeysRequestBody, ann, """{"version":{}}""");
        await AssertData(service, "/data/private/version", KeysRequestBody, GetToken(tourist), """{"version":{"Ship":0,"Shop":0}}""");

        var second = await service.LogIn("ann", channel: "4");
        AssertLogin(second, isNewPlayer: true, isDataUploaded: false, isNewDevice: false);
        // This time the token from the bind's answer is used, which completes the move. The texts
        // arrive with their version 0 unchanged.
        var bound = (await service.Ask("/data/bind", CreateBindRequest("device"), GetToken(second))).GetProperty("data");
        await AssertData(
            service, "/data/private/get", KeysRequestBody, GetToken(bound),
            """{"data":{"Ship":"tourist","Shop":"2"},"version":{"Ship":0,"Shop":0}}""");
        // The same bind can't succeed twice.
        Assert.NotEqual(0, GetAnswerCode(await service.Ask("/data/bind", CreateBindRequest("device"), GetToken(second))));
        // A login without a channel finds the same account as the one through channel 4.
        AssertLogin(await service.LogIn("ann"), isNewPlayer: false, isDataUploaded: true, isNewDevice: false);
        tourist = await service.LogIn("device", channel: "0");
        // The device starts over as a new player, because its data now belong to ann.
        AssertLogin(tourist, isNewPlayer: true, isDataUploaded: false, isNewDevice: false);
        await AssertData(service, "/data/private/version", KeysRequestBody, GetToken(tourist), """{"version":{}}""");

        // The cast gives the anonymous type's property a type, which a bare null can't.
        static object CreateBindRequest(string guest)
            => new { userId = "ann", guestUserId = guest, guestUid = 0L, keepGuestUserId = false, attachment = (string?)null };
    }

    [Fact]
    public async Task TheSavesOfTheLastTenLoginsAreKept()
    {
        await using var service = await TestService.Start();
        // A login keeps the save that it finds, before the update that follows. Login 2 keeps "1"
        // and login 12 keeps "11"; of these, the last ten are "2" to "11". "12" is missing because
        // no login came after it.
        for (var count = 1; count <= 12; count++)
            await service.Ask("/data/private/update", CreateDataRequest($"{count}", ""), GetToken(await service.LogIn("ann")));
        // Without pooling, disposing the connection really closes the file, and read-only mode
        // keeps the test from changing the running service's database.
        using var database = new SqliteConnection($"Data Source={service.DatabasePath};Pooling=False;Mode=ReadOnly");
        database.Open();
        using var command = database.CreateCommand();
        command.CommandText = "SELECT group_concat(text, ' ' ORDER BY login) FROM saves_at_login";
        Assert.Equal("2 3 4 5 6 7 8 9 10 11", command.ExecuteScalar());
    }

    [Fact]
    public async Task ADamagedDatabaseIsSetAsideAndEveryUserKeepsTheirUid()
    {
        // The undamaged service supplies the uid that ann must also get from the service whose
        // database was unreadable at its start.
        await using var sound = await TestService.Start();
        await using var damaged = await TestService.Start(database: new string('x', 5000));
        var before = await sound.LogIn("ann");
        var after = await damaged.LogIn("ann");
        Assert.Equal(before.GetProperty("uid").GetInt64(), after.GetProperty("uid").GetInt64());
        // File.GetUnixFileMode isn't supported on Windows. Elsewhere the replacement database must
        // be open to its owner alone.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(damaged.DatabasePath));
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(damaged.DatabasePath)!, "Accounts.damaged-*"));

        // If the service notices the damage only while it runs, it ends, and the next service that starts sets the damaged file aside.
        await File.WriteAllTextAsync(damaged.DatabasePath, new string('x', 5000), TestContext.Current.CancellationToken);
        await Assert.ThrowsAsync<HttpRequestException>(() => damaged.LogIn("ann"));
        // The time limit turns a service that doesn't end into a failed test instead of a hanging
        // one.
        await damaged.Server.WaitForShutdown().WaitAsync(TimeSpan.FromMinutes(1), TestContext.Current.CancellationToken);
    }

    private static object CreateDataRequest(string ship, string shop) => new { Datas = new Dictionary<string, string> { ["Ship"] = ship, ["Shop"] = shop } };

    /// <summary>
    /// Takes the object that holds the token itself. TestService.LogIn returns that directly, but
    /// an answer from Ask must first be unwrapped to its "data".
    /// </summary>
    private static string GetToken(JsonElement login) => login.GetProperty("token").GetString()!;

    private static int GetAnswerCode(JsonElement answer) => answer.GetProperty("code").GetInt32();

    /// <summary>
    /// Comparing one tuple makes a failure show all three flags together.
    /// </summary>
    private static void AssertLogin(JsonElement login, bool isNewPlayer, bool isDataUploaded, bool isNewDevice) => Assert.Equal(
        (isNewPlayer, isDataUploaded, isNewDevice),
        (login.GetProperty("isNewPlayer").GetBoolean(), login.GetProperty("isDataUploaded").GetBoolean(), login.GetProperty("isNewDevice").GetBoolean()));

    /// <summary>
    /// The code must be 0 and the data must match character for character, including property order
    /// and spacing.
    /// </summary>
    private static async Task AssertData(TestService service, string path, object? body, string token, string expected)
    {
        var answer = await service.Ask(path, body, token);
        Assert.Equal((0, expected), (GetAnswerCode(answer), answer.GetProperty("data").GetRawText()));
    }
}
