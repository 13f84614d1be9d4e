using System.ComponentModel;
using System.Diagnostics;

namespace Pavik.Desktop;

/// <summary>Sees to it that the game's server on this machine runs as long as the game does, whoever started it.</summary>
internal sealed class ServiceKeeper : IDisposable
{
    private const string Program = "Pavik.LocalService";
    private const string Speaker = "The game's server: ";
    private static readonly TimeSpan UsualPause = TimeSpan.FromSeconds(3);

    private readonly int httpPort;
    private readonly int socketPort;
    private readonly TimeSpan betweenLooks;
    private readonly CancellationTokenSource end = new();
    private readonly TaskCompletionSource started = new();

    /// <param name="betweenLooks">How long a service may be gone before it is missed.</param>
    public ServiceKeeper(int httpPort, int socketPort, TimeSpan? betweenLooks = null)
    {
        (this.httpPort, this.socketPort, this.betweenLooks) = (httpPort, socketPort, betweenLooks ?? UsualPause);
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
        try
        {
            // What hinders it may last, such as a full disk.
            for (var pause = betweenLooks; ; pause *= 2)
            {
                if (IsThere() || await Start())
                    pause = betweenLooks;
                started.TrySetResult();
                await Task.Delay(pause, end.Token);
            }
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

    private bool IsThere() => ServicePorts.Find() == (httpPort, socketPort);

    /// <returns>Whether there is a service now.</returns>
    private async Task<bool> Start()
    {
        var file = Path.Combine(AppContext.BaseDirectory, Program);
        var host = Environment.ProcessPath is { } path && Path.GetFileNameWithoutExtension(path) == "dotnet" ? path : null;
        // It gets no end of the game's terminal or pipes, which would wait for it after the game.
        StandardHandles.Keep();
        var start = new ProcessStartInfo(host ?? file + Path.GetExtension(Environment.ProcessPath))
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            CreateNoWindow = true,
            // Otherwise as much garbage gathers as the processor's cache holds; its project file cannot say so.
            Environment = { ["DOTNET_GCgen0size"] = "0x80000" },
        };
        if (host is not null)
            start.ArgumentList.Add(file + ".dll");
        foreach (var word in (string[])["--http-port", $"{httpPort}", "--socket-port", $"{socketPort}"])
            start.ArgumentList.Add(word);
        var service = Service = Process.Start(start)!;
        // It says where it listens as soon as it does.
        if (await service.StandardOutput.ReadLineAsync(end.Token) is { } line)
        {
            Log.Info(Speaker + line);
            _ = Task.Run(() => PassOnErrors(service.StandardError));
            return true;
        }

        // Another game may have been quicker, and then this is no failure.
        if (IsThere())
            return true;
        await PassOnErrors(service.StandardError);
        return false;
    }

    private static async Task PassOnErrors(StreamReader errors)
    {
        while (await errors.ReadLineAsync() is { } line)
            Log.Error(Speaker + line);
    }
}
