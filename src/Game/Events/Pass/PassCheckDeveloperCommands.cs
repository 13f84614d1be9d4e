namespace Proj_pavik;

/// <summary>What developers can do to the season pass from their console.</summary>
internal static class PassCheckDeveloperCommands
{
    public static void Register() => DebugCostomControl.AddFunction("完成通行证任务", static _ => PassCheckControl.I.UnLockAllMission());
}
