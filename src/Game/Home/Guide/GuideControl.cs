namespace Proj_pavik;

[StandIn("home screen")]
public sealed class GuideControl : RichControlBase<GuideControl>
{
    /// <summary>Begins that group of lessons if it is due.</summary>
    public bool TryOpen(int group) => false;
}
