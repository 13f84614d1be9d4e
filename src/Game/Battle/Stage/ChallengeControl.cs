namespace Proj_pavik;

[StandIn("battle stage")]
public sealed class ChallengeControl : RichControlBase<ChallengeControl>
{
    public void EnterChallengeUI() { }

    public void EnterBossMainUI() { }

    public void EnterBossReward() { }

    public void EnterExploreMainUI(bool isFromHome) { }

    /// <summary>Takes the map of the endless lane away.</summary>
    public void ClearMap() { }

    public void ClearExploreMap() { }

    /// <summary>The difficulty of the infinity mode that the player flew last.</summary>
    public int GetInfinityLastDif() => 1;
}
