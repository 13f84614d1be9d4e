namespace Proj_pavik;

/// <summary>The button on the home screen that leads to the boxes for time played. It is shown until the player has taken all boxes of today.</summary>
public sealed class OnlineRewardEntry : HomeEntry
{
    protected override bool IsAvailable => OnlineTimeControl.I.CheckBtnShow();
}
