/*
 * Starts the SDK with a data folder of its own and returns an action that reports ten events and
 * runs a frame. The same action runs once during preparation, to prove that reports really reach
 * the file before anything is measured.
 */
using VexaSDK;
using VexaSDK.NewReport.JsonProperties;

namespace Pavik.Bench;

/// <summary>Measures how the game reports events about a stage, with as much data as an event can have.</summary>
internal static class EventReportBenchmark
{
    private const int ReportsPerFrame = 10;

    public static Action Prepare()
    {
        var runtime = new Runtime(new RuntimeOptions { Seed = 1, DataFolder = Path.Combine(AppContext.BaseDirectory, "saves") });
        AppSetting.MineGameName = "Pavik";
        VexaSDKManager.InitSDK();
        CLog.SetIsShowLog(false);
        var file = GamePath.Instance.LogPath + "Reports.jsonl";
        // Lines left by an earlier run would otherwise satisfy the count below.
        File.Delete(file);
        SendReports();
        // The file is read straight afterwards, so work still running in the background has to
        // finish first.
        runtime.BackgroundWork.WaitForAll();
        if (!File.Exists(file) || File.ReadLines(file).Count() < ReportsPerFrame)
            throw new InvalidOperationException($"The reports are missing in '{file}'.");
        return SendReports;

        void SendReports()
        {
            for (var i = 0; i < ReportsPerFrame; i++)
            {
                var unlock = new game_unlock { mode_level = i, mode_level_name = "LevelMode", activity_param = "progress", mode_level_score = i };
                ReportManager.Instance.NewReport_game_unlock(unlock);
            }

            runtime.RunFrame([]);
        }
    }
}
