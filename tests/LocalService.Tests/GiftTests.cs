/*
 * Checks the mails and gift codes that the service hands out, under a clock that moves only when a
 * test sets it. Mails are listed and changed through numbered messages on a game socket, while
 * gift codes, saves and binds go over HTTP. Every service is started by StartService with the
 * test's shared clock, so setting the clock moves the service's time too. Tests list the mails
 * between jumps, because what an account receives depends on when it was first seen.
 */
using System.Text.Json;
using CommonGameModule.PbClientMsg;

namespace Pavik.LocalService.Tests;

public sealed class GiftTests
{
    private const long WelcomeMailId = 1_000_000_000;
    /// <summary>
    /// The weekday matters: counted from here, Sundays fall on days 6 and 13, so a jump of 7 days
    /// passes one and a jump of 14 passes two.
    /// </summary>
    private static readonly DateTimeOffset Monday = new(2026, 3, 2, 9, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// xUnit creates a new instance for each test and each theory case, so the clock starts at
    /// Monday every time.
    /// </summary>
    private readonly StoppedClock clock = new(Monday);

    [Fact]
    public async Task EachAccountGetsAWelcomeMailAndAMailEverySunday()
    {
        await using var service = await StartService();
        using var ann = await LogIn(service, "ann");
        Assert.Equal([(WelcomeMailId, 0)], await GetMailStates(ann));

        clock.Now = Monday.AddDays(14);
        using var bob = await LogIn(service, "bob");
        // Bob joins after two Sundays and gets no mail for them.
        Assert.Equal([(WelcomeMailId, 0)], await GetMailStates(bob));
        var mails = await GetMailStates(ann);
        // Newest first: two Sunday mails with consecutive ids, then the welcome mail.
        Assert.Equal((3, WelcomeMailId, mails[1].Id + 1), (mails.Length, mails[2].Id, mails[0].Id));

        // Requests about another player's mails must change nothing, and neither must repeated requests.
        await ann.Ask(1806, new CS_SOCIAL_MAIL_ATTACHMENT { Id = { WelcomeMailId, 5 } });
        // The welcome mail's attachment was already taken, which is state 2, and reading it must
        // not lower that to 1. The Sunday mail goes from 0 to 1.
        await ann.Ask(1804, new CS_SOCIAL_MAIL_READ { Id = { WelcomeMailId, mails[1].Id } });
        await ann.Ask(1808, new CS_SOCIAL_MAIL_REMOVE { Id = { mails[0].Id } });
        await bob.Ask(1808, new CS_SOCIAL_MAIL_REMOVE { Id = { mails[1].Id } });
        Assert.Equal([(mails[1].Id, 1), (WelcomeMailId, 2)], await GetMailStates(ann));

        // After 31 days the welcome mail is no longer listed.
        clock.Now = Monday.AddDays(31);
        Assert.DoesNotContain(await GetMailStates(ann), static mail => mail.Id == WelcomeMailId);
    }

    [Fact]
    public async Task SundayMailsResumeAfterTheClockWasSetBack()
    {
        await using var service = await StartService();
        clock.Now = Monday.AddDays(400);
        using var ann = await LogIn(service, "ann");
        await GetMailStates(ann);
        clock.Now = Monday;
        // Lets the service handle a request at the earlier time before the next Sunday passes. A
        // service that remembered only the Sunday 400 days ahead would send nothing for over a
        // year.
        await GetMailStates(ann);
        clock.Now = Monday.AddDays(7);
        Assert.Equal(2, (await GetMailStates(ann)).Length);
    }

    [Fact]
    public async Task AGiftCodePaysEachAccountOnceEvenAfterItsDataMoves()
    {
        await using var service = await StartService();
        var tourist = await LogInOverHttp(service, "device", "0");
        var bob = await LogInOverHttp(service, "bob", "4");
        // Spaces around the code and its letter case don't matter. The answers used here are 1 for
        // valid, 2 for unknown and 3 for already used by this account.
        var valid = await SendGiftCodeRequest(service, "verify", " hightide ", tourist);
        Assert.Equal(1, valid.Code);
        // The message is itself JSON inside a string, so it needs a second parse.
        var gift = JsonElement.Parse(valid.About);
        Assert.Equal((1, "1002_20|4002_2"), (gift.GetProperty("id").GetInt32(), gift.GetProperty("extraParam").GetString()));
        // Verifying doesn't use the code up; only "use" does, and only for the account that sent
        // it.
        Assert.Equal(1, (await SendGiftCodeRequest(service, "verify", "HIGHTIDE", tourist)).Code);
        Assert.Equal(1, (await SendGiftCodeRequest(service, "use", "HIGHTIDE", tourist)).Code);
        Assert.Equal(3, (await SendGiftCodeRequest(service, "verify", "HIGHTIDE", tourist)).Code);
        Assert.Equal(1, (await SendGiftCodeRequest(service, "verify", "HIGHTIDE", bob)).Code);
        Assert.Equal(2, (await SendGiftCodeRequest(service, "verify", "LOWTIDE", bob)).Code);

        await service.Ask("/data/private/update", new { datas = new Dictionary<string, string> { ["Ship"] = "1" } }, tourist);
        await service.Ask("/data/bind", new { guestUserId = "device", userId = "bob" }, bob);
        // Bob never used the code himself. The tourist's use came over with the data, so moving an
        // account can't earn the gift twice.
        Assert.Equal(3, (await SendGiftCodeRequest(service, "verify", "HIGHTIDE", bob)).Code);
    }

    /// <summary>
    /// In the first case neither file parses, so there are no mails and the code is unknown. In the
    /// second, only the broken entries drop out: the welcome mail and the first Sunday entry go,
    /// leaving one mail, and the complete gift code still verifies.
    /// </summary>
    [Theory]
    [InlineData("{", "[", 0, 2)]
    [InlineData("""{"welcome":{"form":"x"},"sundays":[{"form":1},{"form":2,"title":"a","body":"b"}]}""",
        """[{"id":1},{"id":2,"code":"HIGHTIDE","rewards":"1_1"}]""", 1, 1)]
    public async Task DamagedMailsAndGiftCodesAreLeftOut(string mails, string codes, int letters, int verdict)
    {
        var shipped = Directory.CreateTempSubdirectory("pavik");
        await File.WriteAllTextAsync(Path.Combine(shipped.FullName, "Mails.json"), mails, TestContext.Current.CancellationToken);
        await File.WriteAllTextAsync(Path.Combine(shipped.FullName, "GiftCodes.json"), codes, TestContext.Current.CancellationToken);
        // The block ends the service before its folder is deleted.
        await using (var service = await StartService(shipped.FullName))
        {
            using var ann = await LogIn(service, "ann");
            await GetMailStates(ann);
            clock.Now = Monday.AddDays(7);
            Assert.Equal(letters, (await GetMailStates(ann)).Length);
            Assert.Equal(verdict, (await SendGiftCodeRequest(service, "verify", "HIGHTIDE", await LogInOverHttp(service, "bob", "4"))).Code);
        }

        shipped.Delete(recursive: true);
    }

    private static async Task<(long Id, int State)[]> GetMailStates(TestSocket game)
    {
        var answer = await game.Ask(1802, new CS_SOCIAL_MAIL_LIST { Count = 50 });
        return [.. SC_SOCIAL_MAIL_LIST.Parser.ParseFrom(answer.Body).Mail.Select(static mail => (mail.Id, mail.State))];
    }

    /// <summary>
    /// The socket must log in with message 1800 before it asks for mails. The caller disposes it.
    /// </summary>
    private static async Task<TestSocket> LogIn(TestService service, string user)
    {
        var game = new TestSocket(await service.Connect());
        await game.Ask(1800, new CS_SOCIAL_LOGIN { Token = (await service.LogIn(user)).GetProperty("token").GetString() });
        return game;
    }

    private static async Task<string> LogInOverHttp(TestService service, string user, string channel)
        => (await service.LogIn(user, channel: channel)).GetProperty("token").GetString()!;

    /// <summary>
    /// Returns the code inside "data", which judges the gift code, not the outer code of the
    /// answer.
    /// </summary>
    private static async Task<(int Code, string About)> SendGiftCodeRequest(TestService service, string what, string code, string token)
    {
        var answer = (await service.Ask($"/gift/{what}", new { code }, token)).GetProperty("data");
        return (answer.GetProperty("code").GetInt32(), answer.GetProperty("msg").GetString()!);
    }

    /// <summary>
    /// Without a folder of its own, a test reads the mails and codes beside the test assembly. The
    /// infinite idle timeout rules out an idle stop while the clock jumps by days.
    /// </summary>
    private Task<TestService> StartService(string? shipped = null)
        => TestService.Start(settings => settings with
        {
            Clock = clock,
            ShippedFolder = shipped ?? AppContext.BaseDirectory,
            IdleTimeout = Timeout.InfiniteTimeSpan,
        });
}
