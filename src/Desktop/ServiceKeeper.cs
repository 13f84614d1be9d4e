using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Pavik.Desktop;

/// <summary>Sees to it that the game's server on this machine runs as long as the game does, whoever started it.</summary>
internal sealed class ServiceKeeper : IDisposable
{
    private const string Program = "Pavik.LocalService";
    private static readonly TimeSpan BetweenLooks = TimeSpan.FromSeconds(5);

    private readonly int httpPort;
    private readonly int socketPort;
    private readonly CancellationTokenSource end = new();
    private Process? service;

    public ServiceKeeper(int httpPort, int socketPort)
    {
        (this.httpPort, this.socketPort) = (httpPort, socketPort);
        _ = Task.Run(Keep);
    }

    /// <summary>The service goes on: another game may use it, and without one it ends by itself.</summary>
    public void Dispose()
    {
        end.Cancel();
        service?.Dispose();
    }

    private async Task Keep()
    {
        using var looks = new PeriodicTimer(BetweenLooks);
        try
        {
            do
                if (!await IsThere() && service is not { HasExited: false })
                    Start();
            while (await looks.WaitForNextTickAsync(end.Token));
        }
        catch (Exception failure) when (!end.IsCancellationRequested)
        {
            Log.Error($"The game's server cannot be started, so this game stays offline: {failure.Message}");
        }
        catch (Exception)
        {
            // The game is over, and with it all that this began.
        }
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
    private void Start()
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
        service?.Dispose();
        service = Process.Start(start)!;
        service.OutputDataReceived += static (_, line) => Tell(line.Data, Log.Info);
        service.ErrorDataReceived += static (_, line) => Tell(line.Data, Log.Error);
        service.BeginOutputReadLine();
        service.BeginErrorReadLine();
    }

    private static void Tell(string? line, Action<string> log)
    {
        if (line is not null)
            log("The game's server: " + line);
    }
}
