namespace Proj_pavik;

/// <summary>The planets and missions of the home screen.</summary>
[StandIn("battle modes")]
public sealed class SelectMissionView : Component
{
    /// <summary>The missions of the chosen planet.</summary>
    public SelectMissionUI? SelectMissionUI;
}
