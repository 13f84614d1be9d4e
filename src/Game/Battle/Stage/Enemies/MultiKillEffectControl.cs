namespace Proj_pavik;

/// <summary>Counts kills that follow each other closely.</summary>
public sealed class MultiKillEffectControl : RichControlBase<MultiKillEffectControl>
{
    /// <param name="risk">How dangerous the enemy was.</param>
    public void AddMultiKillScore(int risk) { }

    /// <summary>Shows the next stage once the score has reached it.</summary>
    public void TryShowMultiKillEffect(int score) { }

    /// <summary>The time for another kill is over.</summary>
    public void CheckTimeOut() { }

    public void ResetMultiKillStage() { }

    /// <summary>A battle begins.</summary>
    public void InitMultiKillStage() { }
}
