/*
 * Tests `ServiceKeeper` and `ServicePorts` with real service processes on local ports. Each test
 * picks ports, starts keepers through `Keep`, waits for `Started` and then asks the service for
 * its time over HTTP. `Keep` also records the keepers, so that `Dispose` can stop them and their
 * services. `XDG_DATA_HOME` points to a temporary folder during a test; it applies to the whole
 * process and is restored afterwards.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.IO.Pipes;
using System.Net;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Pavik.Engine.Tests;

namespace Pavik.Desktop.Tests;

public sealed class ServiceKeeperTests : IDisposable
{
    private const string DataHome = "XDG_DATA_HOME";
    /// <summary>
    /// The number by which Windows knows the standard output.
    /// </summary>
    private const int Output = -11;

    private readonly string folder = Directory.CreateTempSubdirectory("pavik-test").FullName;
    /// <summary>
    /// Field initializers run before the constructor's body, so this still reads the value from
    /// before the test. It is null if the variable was unset, and setting null removes the variable
    /// again.
    /// </summary>
    private readonly string? home = Environment.GetEnvironmentVariable(DataHome);
    private readonly List<ServiceKeeper> keepers = [];

    public ServiceKeeperTests() => Environment.SetEnvironmentVariable(DataHome, folder);

    public void Dispose()
    {
        // Disposes all keepers first, because a keeper that still watches would start a new service as soon as one ends.
        keepers.ForEach(static keeper => keeper.Dispose());
        foreach (var keeper in keepers)
            End(keeper.Service);
        Environment.SetEnvironmentVariable(DataHome, home);
        // Comes after the services have ended, since Windows refuses to delete files that are
        // still open.
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task TheKeeperStartsTheServiceAndRestartsItWhenItEnds()
    {
        var (http, socket) = (TestPort.Find(), TestPort.Find());
        // Looks every 50 milliseconds, so that the test needn't wait long for the restart.
        var keeper = Keep(http, socket, TimeSpan.FromMilliseconds(50));
        await keeper.Started;
        await Answer(http);
        End(keeper.Service);
        // `End` has waited for the exit, so an open port now belongs to a new service. The loop
        // makes up to 300 pauses of 100 milliseconds, about 30 seconds, and `Answer` then fails if
        // nothing came.
        for (var patience = 0; !await IsThere(http) && patience < 300; patience++)
            await Task.Delay(100, TestContext.Current.CancellationToken);
        await Answer(http);
    }

    [Fact]
    public async Task GamesThatStartTogetherShareOneServiceWithoutErrors()
    {
        var (http, socket) = (TestPort.Find(), TestPort.Find());
        var errors = new ConcurrentQueue<string>();
        // The event is static and may be raised on several threads, hence the concurrent queue and
        // the removal of the handler below.
        Log.Written += Hear;
        await Task.WhenAll(Keep(http, socket).Started, Keep(http, socket).Started);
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
        await Keep(ports.Http, ports.Socket).Started;
        await Answer(ports.Http);
        // The service now occupies these ports itself, yet the same user must get them again in
        // order to share it.
        Assert.Equal(ports, ServicePorts.Choose(http, socket));

        // Another data folder plays the part of another user, who must get neither the foreign
        // program's port nor those of the service that is running.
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
        // Makes the pipe the standard output just while the service starts, so that a service that
        // inherits handles would get this one.
        SetStandardHandle(Output, reader.ClientSafePipeHandle.DangerousGetHandle());
        await Keep(TestPort.Find(), TestPort.Find()).Started;
        SetStandardHandle(Output, usual);
        // The test's own copy of the writing end would keep the pipe open as well.
        reader.DisposeLocalCopyOfClientHandle();
        // A read returns -1 once nobody holds the writing end. If the service had inherited it,
        // the read would block until the time limit fails the test.
        Assert.Equal(-1, await Task.Run(reader.ReadByte).WaitAsync(TimeSpan.FromSeconds(10), TestContext.Current.CancellationToken));
    }

    [DllImport("kernel32.dll", EntryPoint = "GetStdHandle")]
    private static extern nint GetStandardHandle(int number);

    [DllImport("kernel32.dll", EntryPoint = "SetStdHandle")]
    private static extern int SetStandardHandle(int number, nint handle);

    private ServiceKeeper Keep(int http, int socket, TimeSpan? betweenLooks = null)
    {
        var keeper = new ServiceKeeper(http, socket, betweenLooks);
        keepers.Add(keeper);
        return keeper;
    }

    /// <summary>
    /// `Kill` doesn't wait for the end, so `WaitForExit` makes sure that the process is gone. A
    /// keeper without a process of its own is skipped.
    /// </summary>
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

    /// <summary>
    /// Asks for a real answer, where `IsThere` is content with an open port. It avoids proxies,
    /// which could divert the local request, and an HTTP error status throws.
    /// </summary>
    private static async Task Answer(int port)
    {
        using var client = new HttpClient(new SocketsHttpHandler { UseProxy = false });
        Assert.Contains("nowTime", await client.GetStringAsync($"http://127.0.0.1:{port}/mini-data/sys/nowTime", TestContext.Current.CancellationToken));
    }
}
