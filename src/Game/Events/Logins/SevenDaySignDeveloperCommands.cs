namespace Proj_pavik;

/// <summary>What developers can do to the first week from their console.</summary>
internal static class SevenDaySignDeveloperCommands
{
    private static SevenDailySignControl Signs => SevenDailySignControl.I;

    public static void Register() => DebugCostomControl.AddFunction("完成今日所有任务", static text =>
    {
        if (!int.TryParse(text, out var day) || day > Signs.nowDay)
            return;
        foreach (var id in Signs.GetMissions(day))
        {
            if (Signs.GetMissionState(id) != SignMissionState.Open || SevenSignMissionDictionary.GetParam(id) is not { } row)
                continue;
            PlayDataControl.I.SetData(row.Type, row.Count);
            Signs.TryFinishMission(id);
        }
    });
}
