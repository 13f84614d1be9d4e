namespace Proj_pavik;

/// <summary>The button on the home screen that leads to the missions of the player's first week. It is shown as long as they last.</summary>
public sealed class FirstWeekEntry : HomeEntry
{
    protected override bool IsAvailable => SevenDailySignControl.I.CheckSevenDaySignEnter();

    public override void Refresh()
    {
        SevenDailySignControl.I.FinishMissionsByDay();
        base.Refresh();
    }
}
