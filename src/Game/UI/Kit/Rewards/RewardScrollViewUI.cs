namespace Proj_pavik;

/// <summary>Lists rewards, the rarest first.</summary>
[StandIn("shared widgets")]
public sealed class RewardScrollViewUI : Component
{
    public void InitScrollView(UserItemData[] items, bool showCount, int unused) { }

    /// <summary>Equal ones are shown together.</summary>
    public void InitScrollView(List<UserTempPackage> packages) { }
}
