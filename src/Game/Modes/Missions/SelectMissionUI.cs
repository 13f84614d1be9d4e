namespace Proj_pavik;

/// <summary>The missions of a planet, to choose one.</summary>
[StandIn("battle modes")]
public sealed class SelectMissionUI : Component
{
    /// <summary>Shows that the stars give more now.</summary>
    public void PlayStarPower() { }
}
