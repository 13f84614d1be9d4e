namespace Proj_pavik;

/// <content>Protects the player against an opponent whose game sends faked scores: a report only counts as far as the best possible player could have come by then.</content>
public sealed partial class PvpMatchControl
{
    private BestRun bestRun = new([]);
    private float readyAt;
    private int tricksHeard;

    private float SecondsSinceReady => Time.RealNow - readyAt;

    /// <summary>How many waves the opponent can have finished by now.</summary>
    private int PossibleWaves => bestRun.CountWaves(SecondsSinceReady);

    // The message that both players are ready may have come at any time since the last frame, so the opponent may have begun that much earlier.
    private void BeginClaims()
    {
        bestRun = FindBestRun(SharedWaves);
        readyAt = Time.UnscaledNow - Time.UnscaledDelta;
        tricksHeard = 0;
    }

    private static BestRun FindBestRun(List<string> waves) => new([.. waves.Select(FindWave).OfType<ChildWaveArray>()]);

    private int ClampOpponent(int score) => Math.Clamp(score, 0, bestRun.FindScore(SecondsSinceReady));

    // A player gets at most one trick in each wave, so more tricks than waves must be faked.
    private bool CanPlayTrick()
    {
        var isPossible = tricksHeard <= PossibleWaves;
        tricksHeard++;
        return isPossible;
    }
}
