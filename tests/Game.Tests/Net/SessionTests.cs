/*
 * Plays whole sessions between the game and a real service in the same process, including lost
 * connections and new logins. StartAtHome brings a player to the home screen and records
 * connection events in recordedEvents; StartService records each request id and can break the
 * connection at a heartbeat. RunUntil joins the two sides: it runs frames on the test's thread
 * while the service works on others. Calls to the service go through the thread pool, because
 * waiting for them on the game's thread would block the frames they need.
 */
using System.Collections.Concurrent;
using CommonGameModule;
using CommonGameModule.PbClientMsg;
using CommonGameModule.PbMsgCode;
using CommonGameModule.TimeUtility;
using CommonGameModule.User;
using Ferrox.Net;
using Google.Protobuf;
using Pavik.LocalService;
using Pavik.LocalService.Tests;
using Proj_pavik;
using GateControl = Proj_pavik.GateControl;

namespace Pavik.Game.Tests;

public sealed class SessionTests
{
    private readonly List<string> recordedEvents = [];
    // Concurrent, because the service adds requests while the tests read them.
    private readonly ConcurrentQueue<string> requests = [];
    /// <summary>
    /// Set by the test and read by the service when it answers.
    /// </summary>
    private bool isConnectionCut;

    [Fact]
    public async Task ALostConnectionIsReopenedUntilTheServerEndsTheSession()
    {
        await using var service = await StartService();
        using var player = StartAtHome(service);
        // The time stays 0 until the server has told it, and the comparison below needs it.
        RunUntil(player, static () => UserControl.I.ServerTime > 0);
        Assert.InRange(ServerTimeUtil.GetServerTimeStampMilliSeconds() - DateTimeOffset.UtcNow.ToUnixTimeMilliseconds(), -60_000, 60_000);
        Assert.Equal(["DirectConnected"], recordedEvents);

        CutConnection(player);
        RunUntil(player, () => recordedEvents.Count == 3);
        Assert.Equal(["DirectConnected", "User_Net_RECONNECT", "DirectConnected"], recordedEvents);

        // After this notice the same cut must not lead to a new connection. The 400 frames give a
        // reconnect time to show itself, at ten times the speed.
        NotifyAll(service, 901, new SC_SYS_OFFLINE_NTF());
        CutConnection(player);
        player.Game.RunFrames(400);
        Assert.Equal(3, recordedEvents.Count);
        Assert.True(UserControl.I.netManager!.connectionManager.IsConnectFailed());
    }

    [Fact]
    public async Task FeaturesLogInAgainAfterTheirServiceWasLost()
    {
        var service = await StartService();
        // The replacement service must listen on this port, because the game goes on trying the
        // address it knows.
        var port = service.Server.SocketAddress.Port;
        using var player = StartAtHome(service);
        var gate = GateControl.I;
        // The action runs whenever the route gets connected, so a login is sent again after a loss
        // without further calls.
        gate.AddServerConnectAction(
            PbGateRoute.Social,
            static () => NetHelper.Send(new CS_SOCIAL_LOGIN { Token = LoginControl.I.useInfo.Token }, PbGateRoute.Social));
        RunUntil(player, () => gate.IsNeedCheckConnect);

        // No route is recognised for 48, so this notice must only log an error, the one expected
        // at the end. The next one really closes the social route.
        NotifyAll(service, 9999, new SC_ROUTE_CLOSE_NTF { Route = 48 });
        NotifyAll(service, 9999, new SC_ROUTE_CLOSE_NTF { Route = (int)PbGateRoute.Social });
        RunUntil(player, () => !gate.IsServerConnected(PbGateRoute.Social));
        RunUntil(player, () => gate.IsNeedCheckConnect);
        // One login from the start and one after the route was closed.
        Assert.Equal(2, requests.Count(static id => id == "1800"));

        // The service is away for longer than the session waits for it.
        RunOnThreadPool(async () => await service.DisposeAsync());
        RunUntil(player, () => recordedEvents.Contains("DirectReconnectTip"));
        Assert.False(gate.IsServerConnected(PbGateRoute.Social));
        var next = RunOnThreadPool(() => StartService(port));
        // The list still holds the first "DirectConnected", which would end the next wait at once.
        recordedEvents.Clear();
        RunUntil(player, () => recordedEvents.Contains("DirectConnected"));
        RunOnThreadPool(async () => await next.DisposeAsync());
        Assert.EndsWith("但无法识别是哪一个路由", Assert.Single(player.Game.Errors));
    }

    [Fact]
    public async Task ANewLoginEndsThePreviousSession()
    {
        await using var service = await StartService();
        using var player = StartAtHome(service);
        RunUntil(player, static () => UserControl.I.isLoggedIn);
        // Added after the first login, so it reports only the second. It notes whether the old
        // login was still in place at that moment.
        MsgDispatcher.AddEventListener("InitAfterLogin", _ => recordedEvents.Add(UserControl.I.isLoggedIn ? "still there" : "new player"));
        LoginControl.I.LoginInvalid(1004);
        LoginControl.I.LoginOrSwitch();
        RunUntil(player, () => recordedEvents.Count == 3);
        // "new player" before the second connection shows that the old user's data had been
        // dropped by then.
        Assert.Equal(["DirectConnected", "new player", "DirectConnected"], recordedEvents);
    }

    // Runs on another thread, because on the game's thread an await would go on only with the next frame.
    private static T RunOnThreadPool<T>(Func<Task<T>> action) => Task.Run(action).GetAwaiter().GetResult();

    /// <summary>
    /// GetResult rethrows the action's own exception, where Wait would wrap it in an
    /// AggregateException.
    /// </summary>
    private static void RunOnThreadPool(Func<Task> action) => Task.Run(action).GetAwaiter().GetResult();

    private static void NotifyAll(TestService service, int id, IMessage notice) => RunOnThreadPool(() => service.Server.NotifyAll(id, notice));

    // Sleeps between the frames, because the service needs real time, while frames here take almost none.
    internal static void RunUntil(PlayerRun player, Func<bool> condition)
    {
        for (var i = 0; !condition(); i++)
        {
            // Each round sleeps at least a millisecond, so a condition that isn't met fails the
            // test after ten seconds or more instead of hanging.
            Assert.True(i < 10_000, "It never happens.");
            player.Game.RunFrames();
            Thread.Sleep(1);
        }
    }

    private PlayerRun StartAtHome(TestService service)
    {
        var player = new PlayerRun(server: service, waits: true);
        player.RestartAndRunUntil(static () => GameBoot.EnterGame);
        // Added after the restart but before the way to the home screen, so that the first
        // connection is recorded too. The prefix is left out of the records.
        foreach (var key in new[] { "DirectConnected", "DirectReconnectTip", "User_Net_RECONNECT" })
            CommonMsgDispatcher.AddEventListener("CommonGameModule_" + key, _ => recordedEvents.Add(key));
        player.Game.RunUntilHome();
        // The game sometimes waits for half a minute before it connects again. The clock runs ten times as fast, so that the test doesn't take so long.
        Time.Scale = 10;
        return player;
    }

    /// <summary>
    /// Port 0 lets the system choose a free one; a test passes a number only to replace a service
    /// at its old address.
    /// </summary>
    private Task<TestService> StartService(int port = 0) => TestService.Start(settings => settings with
    {
        SocketPort = port,
        InterceptAnswer = (request, answer) =>
        {
            requests.Enqueue(request);
            // Only answers to request "100", the heartbeat, can break the connection; others pass
            // unchanged.
            return ValueTask.FromResult<Answer?>(answer with { AbortsConnection = isConnectionCut && request == "100" });
        },
    });

    // Breaks the connection at the game's next heartbeat, and waits until the game has noticed it.
    private void CutConnection(PlayerRun player)
    {
        isConnectionCut = true;
        RunUntil(player, static () => !UserControl.I.netManager!.IsConnected());
        // Reset only after the loss was noticed. Left on, it would break the next connection at
        // its first heartbeat as well.
        isConnectionCut = false;
    }
}
