namespace Proj_pavik;

/// <content>Nobody can tell a lie of the opponent's game from a very good player, so what it claims counts as far as the best player could have come by then.</content>
public sealed partial class PvpMatchControl
{
    private BestRun bestRun = new([]);
    private float readyAt;
    private int tricksHeard;

    private float SecondsSinceReady => Time.RealNow - readyAt;

    /// <summary>How many waves the opponent may have behind him.</summary>
    private int PossibleWaves => bestRun.CountWaves(SecondsSinceReady);

    // A message waits for the end of a long frame, so the other game may have begun right after the frame before.
    private void BeginClaims()
        => (bestRun, readyAt, tricksHeard) = (FindBestRun(SharedWaves), Time.UnscaledNow - Time.UnscaledDelta, 0);

    private static BestRun FindBestRun(List<string> waves) => new([.. waves.Select(FindWave).OfType<ChildWaveArray>()]);

    private int ClampOpponent(int score) => Math.Clamp(score, 0, bestRun.FindScore(SecondsSinceReady));

    // A wave brings one at most.
    private bool CanPlayTrick() => tricksHeard++ <= PossibleWaves;
}
