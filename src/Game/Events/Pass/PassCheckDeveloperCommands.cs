namespace Proj_pavik;

/// <summary>Commands of the developers' console for the season pass.</summary>
internal static class PassCheckDeveloperCommands
{
    public static void Register() => DebugCostomControl.AddFunction("完成通行证任务", static _ => PassCheckControl.I.UnLockAllMission());
}
