namespace Proj_pavik;

[StandIn("events")]
public sealed class SevenDayLoginControl : RichControlBase<SevenDayLoginControl>
{
    /// <summary>Has the window open at home when a reward waits.</summary>
    public void CheckUIPopUp(int stageId) { }

    /// <summary>Whether a reward can be seen or taken.</summary>
    public bool CheckRewardCanShow() => false;
}
