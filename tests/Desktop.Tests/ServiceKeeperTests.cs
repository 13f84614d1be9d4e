using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using Pavik.Engine.Tests;

namespace Pavik.Desktop.Tests;

public sealed class ServiceKeeperTests : IDisposable
{
    private const string DataHome = "XDG_DATA_HOME";

    private readonly string folder = Directory.CreateTempSubdirectory("pavik-test").FullName;
    private readonly string? home = Environment.GetEnvironmentVariable(DataHome);

    public ServiceKeeperTests() => Environment.SetEnvironmentVariable(DataHome, folder);

    public void Dispose()
    {
        Environment.SetEnvironmentVariable(DataHome, home);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task TheServiceRunsWhileTheGameDoesAndAgainWhenItIsGone()
    {
        var (http, socket) = (TestPort.Find(), TestPort.Find());
        using var keeper = new ServiceKeeper(http, socket, betweenLooks: TimeSpan.FromMilliseconds(50));
        await keeper.Started;
        await Answer(http);
        var first = keeper.Service!;
        first.Kill();
        await first.WaitForExitAsync(TestContext.Current.CancellationToken);
        for (var patience = 0; !await IsThere(http) && patience < 300; patience++)
            await Task.Delay(100, TestContext.Current.CancellationToken);
        await Answer(http);
        // Or it would start the next one.
        keeper.Dispose();
        keeper.Service!.Kill();
    }

    [Fact]
    public async Task GamesThatStartTogetherShareOneServiceWithoutAWord()
    {
        var (http, socket) = (TestPort.Find(), TestPort.Find());
        var errors = new ConcurrentQueue<string>();
        Log.Written += Hear;
        using var first = new ServiceKeeper(http, socket);
        using var second = new ServiceKeeper(http, socket);
        await Task.WhenAll(first.Started, second.Started);
        await Answer(http);
        first.Service?.Kill();
        second.Service?.Kill();
        Log.Written -= Hear;
        Assert.Empty(errors);

        void Hear(string text, string stack, LogLevel level)
        {
            if (level == LogLevel.Error && text.Contains("server"))
                errors.Enqueue(text);
        }
    }

    [Fact]
    public async Task NeitherAForeignProgramNorAnotherUsersServiceIsTakenForTheGames()
    {
        var (http, socket) = (TestPort.Find(), TestPort.Find());
        using var foreign = new TcpListener(IPAddress.Loopback, http);
        foreign.Start();
        var ports = ServicePorts.Choose(http, socket);
        Assert.NotEqual(http, ports.Http);
        using var keeper = new ServiceKeeper(ports.Http, ports.Socket);
        await keeper.Started;
        await Answer(ports.Http);
        Assert.Equal(ports, ServicePorts.Choose(http, socket));

        Environment.SetEnvironmentVariable(DataHome, Path.Combine(folder, "another"));
        var others = ServicePorts.Choose(http, socket);
        keeper.Service!.Kill();
        Assert.DoesNotContain(others.Http, (int[])[http, ports.Http]);
        Assert.NotEqual(ports.Socket, others.Socket);
    }

    private static async Task<bool> IsThere(int port)
    {
        try
        {
            using var client = new TcpClient();
            await client.ConnectAsync(IPAddress.Loopback, port);
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }

    private static async Task Answer(int port)
    {
        using var client = new HttpClient(new SocketsHttpHandler { UseProxy = false });
        Assert.Contains("nowTime", await client.GetStringAsync($"http://127.0.0.1:{port}/mini-data/sys/nowTime", TestContext.Current.CancellationToken));
    }
}
