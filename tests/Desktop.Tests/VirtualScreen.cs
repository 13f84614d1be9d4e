using System.Diagnostics;
using SDL;

namespace Pavik.Desktop.Tests;

/// <summary>Gives the tests a screen of their own on machines without one.</summary>
public sealed class VirtualScreen : IDisposable
{
    private readonly Process? displayServer;

    public VirtualScreen()
    {
        if (!OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 })
            return;
        // Without -noreset, the server restarts whenever its last window has closed, and refuses new windows meanwhile.
        displayServer = Process.Start(new ProcessStartInfo("Xvfb", "-noreset -displayfd 1 -screen 0 1280x1024x24")
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        var display = ":" + displayServer.StandardOutput.ReadLine();
        Environment.SetEnvironmentVariable("DISPLAY", display);
        // The window library in this process reads the system's own copy of the environment.
        SDL3.SDL_setenv_unsafe("DISPLAY", display, 1);
    }

    public void Dispose()
    {
        displayServer?.Kill();
        displayServer?.Dispose();
    }
}
