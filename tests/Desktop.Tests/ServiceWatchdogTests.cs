using System.Collections.Concurrent;
using System.Diagnostics;
using System.IO.Pipes;
using System.Net;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Pavik.Engine.Tests;

namespace Pavik.Desktop.Tests;

public sealed class ServiceWatchdogTests : IDisposable
{
    private const string DataHome = "XDG_DATA_HOME";
    private const int Output = -11;

    private readonly string folder = Directory.CreateTempSubdirectory("pavik-test").FullName;
    private readonly string? home = Environment.GetEnvironmentVariable(DataHome);
    private readonly List<ServiceWatchdog> keepers = [];

    public ServiceWatchdogTests() => Environment.SetEnvironmentVariable(DataHome, folder);

    public void Dispose()
    {
        // Disposes all watchdogs first, because a watchdog that still watches would start a new service as soon as one ends.
        keepers.ForEach(static watchdog => watchdog.Dispose());
        foreach (var watchdog in keepers)
            End(watchdog.Service);
        Environment.SetEnvironmentVariable(DataHome, home);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task TheKeeperStartsTheServiceAndRestartsItWhenItEnds()
    {
        var (http, socket) = (TestPort.Find(), TestPort.Find());
        var watchdog = Keep(http, socket, TimeSpan.FromMilliseconds(50));
        await watchdog.StartupTask;
        await Answer(http);
        End(watchdog.Service);
        for (var patience = 0; !await IsThere(http) && patience < 300; patience++)
            await Task.Delay(100, TestContext.Current.CancellationToken);
        await Answer(http);
    }

    [Fact]
    public async Task GamesThatStartTogetherShareOneServiceWithoutErrors()
    {
        var (http, socket) = (TestPort.Find(), TestPort.Find());
        var errors = new ConcurrentQueue<string>();
        Log.Written += Hear;
        await Task.WhenAll(Keep(http, socket).StartupTask, Keep(http, socket).StartupTask);
        await Answer(http);
        Log.Written -= Hear;
        Assert.Empty(errors);

        void Hear(string text, string stack, LogLevel level)
        {
            if (level == LogLevel.Error && text.Contains("server"))
                errors.Enqueue(text);
        }
    }

    [Fact]
    public async Task TheGameAvoidsPortsOfOtherProgramsAndOtherUsers()
    {
        var (http, socket) = (TestPort.Find(), TestPort.Find());
        using var foreign = new TcpListener(IPAddress.Loopback, http);
        foreign.Start();
        var ports = ServicePorts.Choose(http, socket);
        Assert.NotEqual(http, ports.Http);
        await Keep(ports.Http, ports.Socket).StartupTask;
        await Answer(ports.Http);
        Assert.Equal(ports, ServicePorts.Choose(http, socket));

        Environment.SetEnvironmentVariable(DataHome, Path.Combine(folder, "another"));
        var others = ServicePorts.Choose(http, socket);
        Assert.DoesNotContain(others.Http, (int[])[http, ports.Http]);
        Assert.NotEqual(ports.Socket, others.Socket);
    }

    [Fact]
    public async Task TheServiceDoesNotKeepTheGamesOutputOpen()
    {
        Assert.SkipUnless(OperatingSystem.IsWindows(), "Elsewhere a program gets only what is meant for it.");
        using var reader = new AnonymousPipeServerStream(PipeDirection.In, HandleInheritability.Inheritable);
        var usual = GetStandardHandle(Output);
        SetStandardHandle(Output, reader.ClientSafePipeHandle.DangerousGetHandle());
        await Keep(TestPort.Find(), TestPort.Find()).StartupTask;
        SetStandardHandle(Output, usual);
        reader.DisposeLocalCopyOfClientHandle();
        Assert.Equal(-1, await Task.Run(reader.ReadByte).WaitAsync(TimeSpan.FromSeconds(10), TestContext.Current.CancellationToken));
    }

    [DllImport("kernel32.dll", EntryPoint = "GetStdHandle")]
    private static extern nint GetStandardHandle(int number);

    [DllImport("kernel32.dll", EntryPoint = "SetStdHandle")]
    private static extern int SetStandardHandle(int number, nint handle);

    private ServiceWatchdog Keep(int http, int socket, TimeSpan? checkInterval = null)
    {
        var watchdog = new ServiceWatchdog(http, socket, checkInterval);
        keepers.Add(watchdog);
        return watchdog;
    }

    private static void End(Process? service)
    {
        service?.Kill();
        service?.WaitForExit();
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
