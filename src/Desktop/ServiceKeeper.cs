using System.ComponentModel;
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Pavik.Desktop;

/// <summary>Sees to it that the game's server on this machine runs as long as the game does, whoever started it.</summary>
internal sealed class ServiceKeeper : IDisposable
{
    private const string Program = "Pavik.LocalService";
    private static readonly TimeSpan BetweenLooks = TimeSpan.FromSeconds(3);
    private static readonly TimeSpan BetweenTries = TimeSpan.FromMilliseconds(20);

    private readonly int httpPort;
    private readonly int socketPort;
    private readonly CancellationTokenSource end = new();
    private readonly TaskCompletionSource started = new();

    public ServiceKeeper(int httpPort, int socketPort)
    {
        (this.httpPort, this.socketPort) = (httpPort, socketPort);
        _ = Task.Run(Keep);
    }

    /// <summary>Ends once the service can be asked for the first time, or could not be started.</summary>
    public Task Started => started.Task;

    /// <summary>Nothing as long as the one that somebody else has started is there.</summary>
    public Process? Service { get; private set; }

    /// <summary>The service goes on: another game may use it, and without one it ends by itself.</summary>
    public void Dispose() => end.Cancel();

    private async Task Keep()
    {
        using var looks = new PeriodicTimer(BetweenLooks);
        try
        {
            do
            {
                if (!await IsThere())
                    await Start();
                started.TrySetResult();
            }
            while (await looks.WaitForNextTickAsync(end.Token));
        }
        catch (OperationCanceledException)
        {
            // The game is over.
        }
        catch (Exception failure) when (failure is Win32Exception or IOException)
        {
            Log.Error($"The game's server cannot be started, so this game stays offline: {failure.Message}");
        }

        started.TrySetResult();
    }

    private async Task<bool> IsThere()
    {
        using var socket = new Socket(SocketType.Stream, ProtocolType.Tcp);
        try
        {
            await socket.ConnectAsync(IPAddress.Loopback, httpPort, end.Token);
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }

    // It gets no end of the game's terminal or pipes, which would wait for it after the game.
    private async Task Start()
    {
        var file = Path.Combine(AppContext.BaseDirectory, Program);
        var host = Environment.ProcessPath is { } path && Path.GetFileNameWithoutExtension(path) == "dotnet" ? path : null;
        var start = new ProcessStartInfo(host ?? file + Path.GetExtension(Environment.ProcessPath))
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            CreateNoWindow = true,
        };
        if (host is not null)
            start.ArgumentList.Add(file + ".dll");
        foreach (var word in (string[])["--http-port", $"{httpPort}", "--socket-port", $"{socketPort}"])
            start.ArgumentList.Add(word);
        var service = Service = Process.Start(start)!;
        service.OutputDataReceived += static (_, line) => Tell(line.Data, Log.Info);
        service.ErrorDataReceived += static (_, line) => Tell(line.Data, Log.Error);
        service.BeginOutputReadLine();
        service.BeginErrorReadLine();
        while (!service.HasExited && !await IsThere())
            await Task.Delay(BetweenTries, end.Token);
    }

    private static void Tell(string? line, Action<string> log)
    {
        if (line is not null)
            log("The game's server: " + line);
    }
}
