namespace Proj_pavik;

/// <summary>Commands of the developers' console for the missions of the first week.</summary>
internal static class SevenDaySignDeveloperCommands
{
    private static SevenDailySignControl Signs => SevenDailySignControl.I;

    public static void Register() => DebugCostomControl.AddFunction("完成今日所有任务", static text =>
    {
        var day = TypedText.ReadRow(text, static day => day > 0 && day <= Signs.nowDay);
        foreach (var id in Signs.GetMissions(day))
        {
            if (Signs.GetMissionState(id) != SignMissionState.Open || SevenSignMissionDictionary.GetParam(id) is not { } row)
                continue;
            PlayDataControl.I.SetData(row.Type, row.Count);
            Signs.TryFinishMission(id);
        }
    });
}
