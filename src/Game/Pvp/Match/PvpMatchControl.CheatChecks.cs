namespace Proj_pavik;

/// <content>
/// Protects the player against opponents who send faked scores:
/// a report only counts as far as the best possible player could have come by then.
/// </content>
public sealed partial class PvpMatchControl
{
    private BestPossibleRun bestPossibleRun = new([]);
    private float readyTime;
    private int receivedTrickCount;

    private float SecondsSinceReady => Time.RealSeconds - readyTime;

    /// <summary>How many waves the opponent can have finished by now.</summary>
    private int MaxFinishedWaves => bestPossibleRun.CountFinishedWaves(SecondsSinceReady);

    // The message that both players are ready may have come at any time since the last frame, so the opponent may have begun that much earlier.
    private void StartCheatChecks()
    {
        bestPossibleRun = CalculateBestPossibleRun(SharedWaves);
        readyTime = Time.UnscaledSeconds - Time.UnscaledDelta;
        receivedTrickCount = 0;
    }

    private static BestPossibleRun CalculateBestPossibleRun(List<string> waves) => new([.. waves.Select(FindWave).OfType<ChildWaveArray>()]);

    private int ClampOpponentScore(int score) => Math.Clamp(score, 0, bestPossibleRun.GetMaxScore(SecondsSinceReady));

    // A player gets at most one trick in each wave, so more tricks than waves must be faked.
    private bool TryAcceptTrick()
    {
        var isPossible = receivedTrickCount <= MaxFinishedWaves;
        receivedTrickCount++;
        return isPossible;
    }
}
