/*
 * Registers two console commands that parse the typed id, then add or remove that pack through
 * ConPackControl.
 */
namespace Proj_pavik;

/// <summary>Commands of the developers' console for condition packs.</summary>
internal static class ConPackDeveloperCommands
{
    public static void Register()
    {
        DebugCostomControl.AddFunction("增加限时礼包", static id => ConPackControl.I.AddLTCByID(ParsePackId(id)));
        DebugCostomControl.AddFunction("清空限时礼包", static id => ConPackControl.I.RemoveLTC(ParsePackId(id)));
    }

    /// <summary>
    /// Removal shares this existence test with adding, so both commands accept the same ids.
    /// </summary>
    private static int ParsePackId(string id) => ConsoleInputParser.ParseExistingId(id, LTConditionRewardDictionary.Contain);
}
