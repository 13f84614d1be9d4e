/*
 * Checks that `ServiceWatchdog` starts, shares and restarts the local service, and that
 * `ServicePorts` chooses ports that suit it. The tests run real processes: they create watchdogs
 * with `StartWatchdog`, await `StartupTask` and send the service an HTTP request. Every watchdog
 * lands in a list from which `Dispose` stops it and ends its service. Meanwhile `XDG_DATA_HOME`
 * leads to a temporary folder, a change that the whole test process sees until `Dispose` undoes
 * it.
 */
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
    private const string DataHomeVariableName = "XDG_DATA_HOME";
    /// <summary>
    /// Windows identifies the standard output by this number in the two functions of kernel32
    /// below.
    /// </summary>
    private const int StandardOutputNumber = -11;

    private readonly string folder = Directory.CreateTempSubdirectory("pavik-test").FullName;
    /// <summary>
    /// Is read before the constructor's body replaces the variable. Null stands for an unset
    /// variable, which `Dispose` restores by passing null on.
    /// </summary>
    private readonly string? originalDataHome = Environment.GetEnvironmentVariable(DataHomeVariableName);
    private readonly List<ServiceWatchdog> watchdogs = [];

    public ServiceWatchdogTests() => Environment.SetEnvironmentVariable(DataHomeVariableName, folder);

    public void Dispose()
    {
        // Disposes all watchdogs first, because a watchdog that still watches would start a new service as soon as one ends.
        watchdogs.ForEach(static watchdog => watchdog.Dispose());
        foreach (var watchdog in watchdogs)
            EndService(watchdog.ServiceProcess);
        // The variable and the folder are reset last, when no service from this test is left that
        // could use them.
        Environment.SetEnvironmentVariable(DataHomeVariableName, originalDataHome);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task TheWatchdogStartsTheServiceAndRestartsItWhenItEnds()
    {
        var (http, socket) = (TestPort.FindFree(), TestPort.FindFree());
        // The short interval lets the watchdog notice the end of its service soon.
        var watchdog = StartWatchdog(http, socket, TimeSpan.FromMilliseconds(50));
        await watchdog.StartupTask;
        await AssertServiceAnswers(http);
        // Returns only after the process has exited, so the old service can't be what answers in
        // the loop below.
        EndService(watchdog.ServiceProcess);
        // Gives the restart about 30 seconds, 300 pauses of 100 milliseconds. If they run out, the
        // request after the loop fails the test.
        for (var patience = 0; !await IsPortOpen(http) && patience < 300; patience++)
            await Task.Delay(100, TestContext.Current.CancellationToken);
        await AssertServiceAnswers(http);
    }

    [Fact]
    public async Task GamesThatStartTogetherShareOneServiceWithoutErrors()
    {
        var (http, socket) = (TestPort.FindFree(), TestPort.FindFree());
        var errors = new ConcurrentQueue<string>();
        Log.Written += RecordError;
        // Both watchdogs get the same ports, so they compete to start the service. The one that
        // comes second must not log this as an error.
        await Task.WhenAll(StartWatchdog(http, socket).StartupTask, StartWatchdog(http, socket).StartupTask);
        await AssertServiceAnswers(http);
        Log.Written -= RecordError;
        Assert.Empty(errors);

        // Keeps only errors that mention the server, because the static event also delivers
        // unrelated messages.
        void RecordError(string text, string stack, LogLevel level)
        {
            if (level == LogLevel.Error && text.Contains("server"))
                errors.Enqueue(text);
        }
    }

    [Fact]
    public async Task TheGameAvoidsPortsOfOtherProgramsAndOtherUsers()
    {
        var (http, socket) = (TestPort.FindFree(), TestPort.FindFree());
        // Occupies the preferred HTTP port as an unrelated program would, so `Choose` has to move
        // to another one.
        using var foreign = new TcpListener(IPAddress.Loopback, http);
        foreign.Start();
        var ports = ServicePorts.Choose(http, socket);
        Assert.NotEqual(http, ports.Http);
        await StartWatchdog(ports.Http, ports.Socket).StartupTask;
        await AssertServiceAnswers(ports.Http);
        // Ports taken by the user's own service count as usable. Otherwise a second game would
        // choose new ports and start a second service.
        Assert.Equal(ports, ServicePorts.Choose(http, socket));

        // `Choose` now acts for a different data folder, as for a different user, and must avoid
        // the service started above.
        Environment.SetEnvironmentVariable(DataHomeVariableName, Path.Combine(folder, "another"));
        var others = ServicePorts.Choose(http, socket);
        Assert.DoesNotContain(others.Http, (int[])[http, ports.Http]);
        Assert.NotEqual(ports.Socket, others.Socket);
    }

    [Fact]
    public async Task TheServiceDoesNotKeepTheGamesOutputOpen()
    {
        Assert.SkipUnless(OperatingSystem.IsWindows(), "Elsewhere a program gets only what is meant for it.");
        using var reader = new AnonymousPipeServerStream(PipeDirection.In, HandleInheritability.Inheritable);
        var usual = GetStandardHandle(StandardOutputNumber);
        // The pipe's writing end replaces the standard output only during the start, the moment at
        // which a child could inherit it.
        SetStandardHandle(StandardOutputNumber, reader.ClientSafePipeHandle.DangerousGetHandle());
        await StartWatchdog(TestPort.FindFree(), TestPort.FindFree()).StartupTask;
        SetStandardHandle(StandardOutputNumber, usual);
        // Closes the copy in this process, so that only a handle in the service could still hold
        // the pipe open.
        reader.DisposeLocalCopyOfClientHandle();
        // The end of the pipe, -1, arrives when no writer is left. `ReadByte` blocks and can't be
        // cancelled, so it runs in a task of its own with a limit of ten seconds.
        Assert.Equal(-1, await Task.Run(reader.ReadByte).WaitAsync(TimeSpan.FromSeconds(10), TestContext.Current.CancellationToken));
    }

    [DllImport("kernel32.dll", EntryPoint = "GetStdHandle")]
    private static extern nint GetStandardHandle(int number);

    [DllImport("kernel32.dll", EntryPoint = "SetStdHandle")]
    private static extern int SetStandardHandle(int number, nint handle);

    /// <summary>
    /// Tests should create watchdogs only through this method, since `Dispose` finds them in the
    /// list. A null interval leaves the choice to `ServiceWatchdog`.
    /// </summary>
    private ServiceWatchdog StartWatchdog(int http, int socket, TimeSpan? checkInterval = null)
    {
        var watchdog = new ServiceWatchdog(http, socket, checkInterval);
        watchdogs.Add(watchdog);
        return watchdog;
    }

    /// <summary>
    /// Waits after `Kill`, which only requests the end. Null, for a watchdog that has no process,
    /// is accepted.
    /// </summary>
    private static void EndService(Process? service)
    {
        service?.Kill();
        service?.WaitForExit();
    }

    /// <summary>
    /// Shows only that something accepts connections on the port. A refused connection gives false,
    /// and other exceptions reach the test.
    /// </summary>
    private static async Task<bool> IsPortOpen(int port)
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

    /// <summary>
    /// Fails on a refused connection, an HTTP error status or a reply without `nowTime`. Proxy
    /// settings of the machine are left out, as they could redirect even this local request.
    /// </summary>
    private static async Task AssertServiceAnswers(int port)
    {
        using var client = new HttpClient(new SocketsHttpHandler { UseProxy = false });
        Assert.Contains("nowTime", await client.GetStringAsync($"http://127.0.0.1:{port}/mini-data/sys/nowTime", TestContext.Current.CancellationToken));
    }
}
