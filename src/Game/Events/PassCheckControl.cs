namespace Proj_pavik;

/// <summary>The medal pass.</summary>
[StandIn("events")]
public sealed class PassCheckControl : RichControlBase<PassCheckControl>
{
    public void AddExp(int amount) { }

    /// <summary>Takes what finished tasks of the pass have brought.</summary>
    public void CheckMissionObtain() { }
}
