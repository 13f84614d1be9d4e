/*
 * Checks how the game picks its server and keeps the server's time. IpConfig holds the server list
 * and the choice in static state, ServerControl reads the chosen entry, and RiRodiDoruRadudu
 * carries the online switches that the choice sets. Each test therefore starts with a fresh
 * GameRun, and those about a bad list start a second one whose content folder holds their own
 * Servers.json. Time is moved by running frames or by setting the device's clock, not by waiting.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class ServerControlTests : IDisposable
{
    private static readonly DateTime StartTime = DateTime.UnixEpoch.AddSeconds(1_700_000_000);

    private readonly GameRun game = GameRun.CreateWithContent();

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheDevicesClockIsUsedUntilTheServerSendsItsTime()
    {
        Runtime.Current.Device.UtcNow = StartTime;
        ServerControl.I.OnInit();
        game.RunFrames(330);
        // 330 frames are 5.5 seconds at sixty frames a second, and the result is cut to whole
        // seconds.
        Assert.Equal(1_700_000_005, ServerControl.GetServerTime());
        // The game pauses, and then the computer sleeps.
        Time.Scale = 0;
        game.RunFrames(120);
        Time.Scale = 1;
        // The 120 frames at scale 0 still count: 5.5 + 2 seconds gives 7.
        Assert.Equal(1_700_000_007, ServerControl.GetServerTime());
        Runtime.Current.Device.UtcNow += TimeSpan.FromHours(1);
        // A jump of the device's clock is followed while no server time is known: 7 + 3600
        // seconds.
        Assert.Equal(1_700_003_607, ServerControl.GetServerTime());

        // The event carries milliseconds. 600 frames later the time is 1,800,000,010.999 seconds,
        // cut to ...010, so the device's clock no longer matters.
        MsgDispatcher.SendMessage(GlobalEventType.ReceiveServerTime, 1_800_000_000_999);
        game.RunFrames(600);
        Assert.Equal(1_800_000_010, ServerControl.GetServerTime());
    }

    [Fact]
    public void AServerIsNotAskedBeforeItHasStarted()
    {
        (IpConfig.Local.Login!.Port, IpConfig.ServerStartTask) = (1, new TaskCompletionSource().Task);
        IpConfig.ChooseServer("local");
        ServerControl.I.OnInit();
        ServerControl.I.TryCheck(hasFocus: true);
        ServerControl.I.Updata(1, 1);
        // The "nowTime" line in the log is the sign that a check was made. Neither the check on
        // regained focus nor the regular update may make one while the start task is pending.
        Assert.DoesNotContain(game.LogLines, static line => line.Contains("nowTime"));
        IpConfig.ServerStartTask = Task.CompletedTask;
        ServerControl.I.Updata(1, 1);
        Assert.Contains(game.LogLines, static line => line.Contains("nowTime"));
    }

    /// <summary>
    /// With "none" both switches stay off and the local entry is read directly. "Local" is accepted
    /// here and "local" in other tests, so case doesn't matter. "ymx" has a login address but no
    /// gateway, hence the empty address and port 0.
    /// </summary>
    [Theory]
    [InlineData("none", false, "http://127.0.0.1:8082/mini-data", "ws://127.0.0.1", 9999)]
    [InlineData("Local", true, "http://127.0.0.1:8082/mini-data", "ws://127.0.0.1", 9999)]
    [InlineData("ymx", true, "https://far.test:20007/mini-data", "", 0)]
    public void TheChosenServerOverridesTheSettingsOfTheScene(string name, bool isOnline, string login, string gate, int port)
    {
        IpConfig.YMX.Login!.Address = "far.test";
        IpConfig.ChooseServer(name);
        Assert.Equal((isOnline, isOnline), (RiRodiDoruRadudu.Instance.OpenAccount, RiRodiDoruRadudu.Instance.usingSever));
        var server = isOnline ? ServerControl.GetIPConfig() : IpConfig.Local;
        Assert.Equal((login, gate, port), (server.GetLogin_Address() + "/mini-data", server.GetGate_Address(), server.GetGate_Port()));
    }

    /// <summary>
    /// An unknown name and a known server without an address both throw, with different messages.
    /// </summary>
    [Theory]
    [InlineData("moon", "no server 'moon'")]
    [InlineData("google", "no address")]
    public void ChoosingAnUnavailableServerThrows(string name, string message)
        => Assert.Contains(message, Assert.Throws<ArgumentException>(() => IpConfig.ChooseServer(name)).Message);

    /// <summary>
    /// The lists are, in order, empty, cut off in the middle, without a gateway, and with port
    /// 80820, which is above the highest port, 65535.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("""{"Local":{"Login":{"type":0,"Address":"127.0.0.1","Port":""")]
    [InlineData("""{"Local":{"Login":{"type":0,"Address":"127.0.0.1","Port":8082}}}""")]
    [InlineData("""{"Local":{"Login":{"type":0,"Address":"127.0.0.1","Port":80820},"Gateway":{"type":3,"Address":"127.0.0.1","Port":9999}}}""")]
    public void ADamagedServerListKeepsTheGameOffline(string damaged)
    {
        var content = Directory.CreateDirectory(Path.Combine(game.DataFolder, "content")).FullName;
        File.WriteAllText(Path.Combine(content, "Servers.json"), damaged);
        // The second run reads the damaged list, while the first still owns the data folder that
        // the list lies in.
        using var other = new GameRun(new RuntimeOptions { ContentFolder = content });
        IpConfig.ChooseDefaultServer("local");
        Assert.Equal((false, false), (IpConfig.UsesLocalServer, RiRodiDoruRadudu.Instance.OpenAccount));
        Assert.Contains(other.Errors, static line => line.Contains("offline"));
        // The default choice falls back to offline play with a logged error, but naming the server
        // explicitly throws.
        Assert.Throws<ArgumentException>(static () => IpConfig.ChooseServer("local"));
    }

    [Fact]
    public void ARemoteServerWithoutEncryptionIsRejected()
    {
        var content = Directory.CreateDirectory(Path.Combine(game.DataFolder, "content")).FullName;
        File.WriteAllText(Path.Combine(content, "Servers.json"), """{"Google":{"Login":{"type":0,"Address":"far.test","Port":80}}}""");
        using var other = new GameRun(new RuntimeOptions { ContentFolder = content });
        Assert.Throws<ArgumentException>(static () => IpConfig.ChooseServer("google"));
        // The refused address must be named in exactly one logged error, so that the reason can be
        // found.
        Assert.Single(other.Errors, static line => line.Contains("far.test"));
    }

    [Fact]
    public void TheWaitingWindowClosesAfterATimeout()
    {
        TestUi.Start(game);
        ServerControl.ShowWait();
        game.RunFrames(600);
        ServerControl.ShowWait();
        // Now 1800 frames have passed since the first call and 1200 since the second, and the
        // window must still be open. It has to be gone 300 frames later.
        game.RunFrames(1200);
        Assert.True(EasyFunction.IsOpenView<NetLoadingUI>());
        game.RunFrames(300);
        Assert.False(EasyFunction.IsOpenView<NetLoadingUI>());
    }
}
