namespace Proj_pavik;

/// <summary>The medal pass.</summary>
[StandIn("events")]
public sealed class PassCheckControl : RichControlBase<PassCheckControl>
{
    public void AddExp(int amount) { }
}
