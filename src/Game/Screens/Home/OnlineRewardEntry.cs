namespace Proj_pavik;

/// <summary>Leads from home to the boxes for time played, while one of today's is left.</summary>
public sealed class OnlineRewardEntry : HomeEntry
{
    protected override bool IsOpen => OnlineTimeControl.I.CheckBtnShow();
}
