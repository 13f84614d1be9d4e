/*
 * Registers a console command that takes a day from 1 up to the current one and completes those of
 * its missions that are still unfinished.
 */
namespace Proj_pavik;

/// <summary>Commands of the developers' console for the missions of the first week.</summary>
internal static class SevenDaySignDeveloperCommands
{
    private static SevenDailySignControl SevenDailySignControl => SevenDailySignControl.I;

    public static void Register() => DebugCostomControl.AddFunction("完成今日所有任务", static text =>
    {
        var day = ConsoleInputParser.ParseExistingId(text, static day => day > 0 && day <= SevenDailySignControl.nowDay);
        foreach (var id in SevenDailySignControl.GetSortedMissionIds(day))
        {
            if (SevenDailySignControl.GetMissionState(id) != SignMissionState.Unfinished || SevenSignMissionDictionary.GetParam(id) is not { } row)
                continue;
            // The saved value becomes exactly row.Count, whatever it was before, and is in place
            // when TryFinishMission runs.
            PlayDataControl.I.SetData(row.Type, row.Count);
            SevenDailySignControl.TryFinishMission(id);
        }
    });
}
