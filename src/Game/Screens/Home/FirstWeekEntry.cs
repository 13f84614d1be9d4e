namespace Proj_pavik;

/// <summary>Leads from home to the missions of the first week, as long as that lasts.</summary>
public sealed class FirstWeekEntry : HomeEntry
{
    protected override bool IsOpen => SevenDailySignControl.I.CheckSevenDaySignEnter();

    public override void Refresh()
    {
        SevenDailySignControl.I.FinishMissionsByDay();
        base.Refresh();
    }
}
