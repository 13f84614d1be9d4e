using System.Diagnostics;
using Pavik.LocalService;

namespace Pavik.Game.Tests;

/// <summary>A whole game in a process of its own, which a test leads through a match in turns of half a second.</summary>
internal sealed class MatchPlayer : IDisposable
{
    private readonly Process process;

    /// <param name="seconds">The most that the battle may take.</param>
    /// <param name="lies">See <see cref="MatchCheater"/>.</param>
    public MatchPlayer(LocalServer server, string name, int seconds, bool lies)
    {
        Name = name;
        process = TestProcess.Start(MatchProcess.EnvironmentVariableName, $"{name} {server.HttpAddress.Port} {server.SocketAddress.Port} {seconds} {lies}");
    }

    public string Name { get; }

    /// <summary>One report for each turn.</summary>
    public List<MatchReport> Reports { get; } = [];

    public MatchReport LastReport => Reports[^1];

    /// <summary>The order that the game gets with the next turn.</summary>
    public string Command { get; set; } = "";

    /// <summary>Lets the game play one turn, and returns when the turn is over.</summary>
    public void TakeTurn()
    {
        if (Reports.Count > 0)
            process.StandardInput.WriteLine(Command);
        Command = "";
        // The game's log comes through the same output, so all other lines are skipped.
        string? line;
        do
            line = process.StandardOutput.ReadLine();
        while (line?.StartsWith(MatchProcess.ReportPrefix, StringComparison.Ordinal) == false);
        if (line is null)
            throw new InvalidOperationException($"{Name}'s game has ended too early.");
        Reports.Add(JsonFieldSerializer.Read<MatchReport>(line.AsSpan(MatchProcess.ReportPrefix.Length))!);
    }

    /// <summary>Ends the game suddenly, without a message to the service.</summary>
    public void KillProcess()
    {
        process.Kill();
        process.WaitForExit();
    }

    public void Dispose()
    {
        KillProcess();
        process.Dispose();
    }
}
