namespace Proj_pavik;

/// <summary>Battles for gold, equipment and more.</summary>
[StandIn("battle stage")]
public sealed class ResourceChallengeControl : RichControlBase<ResourceChallengeControl>
{
    /// <summary>How often each can be fought in a day.</summary>
    public static int DailyRSChallengeTimes => 2;

    public void ResetChallengeTimes() { }
}
