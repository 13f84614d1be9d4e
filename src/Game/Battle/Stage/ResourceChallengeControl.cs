namespace Proj_pavik;

/// <summary>Battles for gold, equipment and more.</summary>
[StandIn("battle stage")]
public sealed class ResourceChallengeControl : RichControlBase<ResourceChallengeControl>
{
    /// <summary>How often each can be fought in a day.</summary>
    public static int DailyRSChallengeTimes => 2;

    /// <summary>The one that is flown, or about to be.</summary>
    public ResourceChallenge? CurChallenge { get; set; }

    public void ResetChallengeTimes() { }

    /// <summary>Remembers the level of <see cref="CurChallenge"/>.</summary>
    public void SetLastSelectDegree() { }

    /// <summary>Closes the window that lists them.</summary>
    public void CloseRSUI() { }
}
