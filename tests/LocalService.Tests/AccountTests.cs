using System.Text.Json;
using Microsoft.Data.Sqlite;

namespace Pavik.LocalService.Tests;

public sealed class AccountTests
{
    private static readonly object Keys = new { keys = new[] { "Ship", "Shop" } };

    [Fact]
    public async Task AnAccountsDataIsFoundAgainOnASecondDevice()
    {
        await using var service = await TestService.Start();
        var login = await service.Login("ann");
        var token = Token(login);
        AssertLogin(login, isNewPlayer: true, isDataUploaded: false, isNewDevice: false);

        await AssertData(service, "/data/private/version", Keys, token, """{"version":{}}""");
        await AssertData(service, "/data/private/get", Keys, token, """{"data":{"Ship":"","Shop":""},"version":{"Ship":-1,"Shop":-1}}""");
        await AssertData(service, "/data/private/update", Datas("{\"level\":1}", ""), token, """{"version":{"Ship":0,"Shop":-1}}""");
        await AssertData(service, "/data/private/update", Datas("{\"level\":2}", "[]"), token, """{"version":{"Ship":1,"Shop":0}}""");
        await AssertData(service, "/data/private/update", Datas("", "[1]"), token, """{"version":{"Ship":-1,"Shop":1}}""");
        await AssertData(service, "/data/user/uploaded", null, token, "{}");

        var second = await service.Login("ann", "second");
        AssertLogin(second, isNewPlayer: false, isDataUploaded: true, isNewDevice: true);
        Assert.Equal(login.GetProperty("uid").GetInt64(), second.GetProperty("uid").GetInt64());
        await AssertData(service, "/data/private/get", Keys, Token(second), """{"data":{"Ship":"{\"level\":2}","Shop":"[1]"},"version":{"Ship":1,"Shop":1}}""");
        AssertLogin(await service.Login("ann"), isNewPlayer: false, isDataUploaded: true, isNewDevice: false);
    }

    [Fact]
    public async Task PrivateDataIsHiddenFromOtherPlayers()
    {
        await using var service = await TestService.Start();
        var ann = await service.Login("ann");
        await service.Ask("/data/private/update", Datas("ann", "2"), Token(ann));
        var bob = Token(await service.Login("bob"));
        var uid = ann.GetProperty("uid").GetInt64();
        await AssertData(service, "/data/visit/get", new { uid, keys = new[] { "Ship", "Shop" } }, bob, $$$"""{"uid":{{{uid}}},"data":{}}""");
    }

    [Fact]
    public async Task ATokenExpiresWithTheNextLoginOrTheAccountsDeletion()
    {
        await using var service = await TestService.Start();
        var first = Token(await service.Login("ann"));
        var second = Token(await service.Login("ann"));
        var other = Token(await service.Login("bob"));
        Assert.Equal("1019 0 0 1004 1004", await Codes(first, second, other, "guess", null));

        var logout = await service.Ask("/data/unreg", new { mode = 0, userId = "ann" }, second);
        Assert.Equal(2, logout.GetProperty("data").GetProperty("state").GetInt32());
        Assert.Equal("1004 1004 0", await Codes(first, second, other));
        AssertLogin(await service.Login("ann"), isNewPlayer: true, isDataUploaded: false, isNewDevice: false);

        async Task<string> Codes(params string?[] tokens)
        {
            var answers = await Task.WhenAll(tokens.Select(token => service.Ask("/data/private/get", Keys, token)));
            return string.Join(" ", answers.Select(Code));
        }
    }

    [Fact]
    public async Task ATouristsDataMovesOnceToAnAccountWithoutData()
    {
        await using var service = await TestService.Start();
        await service.Ask("/data/private/update", Datas("tourist", "2"), Token(await service.Login("device", channel: "0")));
        await service.Ask("/data/private/update", Datas("bob", "2"), Token(await service.Login("bob", channel: "4")));
        var ann = Token(await service.Login("ann", channel: "4"));

        Assert.NotEqual(0, Code(await service.Ask("/data/bind", Bind("bob"), ann)));
        await service.Ask("/data/bind", Bind("device"), ann);
        // The game never receives the service's answer, so it goes on playing without the account.
        var tourist = await service.Login("device", channel: "0");
        await AssertData(service, "/data/private/version", Keys, ann, """{"version":{}}""");
        await AssertData(service, "/data/private/version", Keys, Token(tourist), """{"version":{"Ship":0,"Shop":0}}""");

        var second = await service.Login("ann", channel: "4");
        AssertLogin(second, isNewPlayer: true, isDataUploaded: false, isNewDevice: false);
        var bound = (await service.Ask("/data/bind", Bind("device"), Token(second))).GetProperty("data");
        await AssertData(service, "/data/private/get", Keys, Token(bound), """{"data":{"Ship":"tourist","Shop":"2"},"version":{"Ship":0,"Shop":0}}""");
        Assert.NotEqual(0, Code(await service.Ask("/data/bind", Bind("device"), Token(second))));
        AssertLogin(await service.Login("ann"), isNewPlayer: false, isDataUploaded: true, isNewDevice: false);
        tourist = await service.Login("device", channel: "0");
        AssertLogin(tourist, isNewPlayer: true, isDataUploaded: false, isNewDevice: false);
        await AssertData(service, "/data/private/version", Keys, Token(tourist), """{"version":{}}""");

        static object Bind(string guest) => new { userId = "ann", guestUserId = guest, guestUid = 0L, keepGuestUserId = false, attachment = (string?)null };
    }

    [Fact]
    public async Task TheSavesOfTheLastTenLoginsAreKept()
    {
        await using var service = await TestService.Start();
        for (var count = 1; count <= 12; count++)
            await service.Ask("/data/private/update", Datas($"{count}", ""), Token(await service.Login("ann")));
        using var database = new SqliteConnection($"Data Source={service.Database};Pooling=False;Mode=ReadOnly");
        database.Open();
        using var command = database.CreateCommand();
        command.CommandText = "SELECT group_concat(text, ' ' ORDER BY login) FROM saves_at_login";
        Assert.Equal("2 3 4 5 6 7 8 9 10 11", command.ExecuteScalar());
    }

    [Fact]
    public async Task ADamagedDatabaseIsSetAsideAndEveryUserKeepsTheirUid()
    {
        await using var sound = await TestService.Start();
        await using var damaged = await TestService.Start(database: new string('x', 5000));
        var before = await sound.Login("ann");
        var after = await damaged.Login("ann");
        Assert.Equal(before.GetProperty("uid").GetInt64(), after.GetProperty("uid").GetInt64());
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(damaged.Database));
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(damaged.Database)!, "Accounts.damaged-*"));

        // If the service notices the damage only while it runs, it ends, and the next service that starts sets the damaged file aside.
        await File.WriteAllTextAsync(damaged.Database, new string('x', 5000), TestContext.Current.CancellationToken);
        await Assert.ThrowsAsync<HttpRequestException>(() => damaged.Login("ann"));
        await damaged.Server.WaitForEnd().WaitAsync(TimeSpan.FromMinutes(1), TestContext.Current.CancellationToken);
    }

    private static object Datas(string ship, string shop) => new { Datas = new Dictionary<string, string> { ["Ship"] = ship, ["Shop"] = shop } };

    private static string Token(JsonElement login) => login.GetProperty("token").GetString()!;

    private static int Code(JsonElement answer) => answer.GetProperty("code").GetInt32();

    private static void AssertLogin(JsonElement login, bool isNewPlayer, bool isDataUploaded, bool isNewDevice) => Assert.Equal(
        (isNewPlayer, isDataUploaded, isNewDevice),
        (login.GetProperty("isNewPlayer").GetBoolean(), login.GetProperty("isDataUploaded").GetBoolean(), login.GetProperty("isNewDevice").GetBoolean()));

    private static async Task AssertData(TestService service, string path, object? body, string token, string expected)
    {
        var answer = await service.Ask(path, body, token);
        Assert.Equal((0, expected), (Code(answer), answer.GetProperty("data").GetRawText()));
    }
}
