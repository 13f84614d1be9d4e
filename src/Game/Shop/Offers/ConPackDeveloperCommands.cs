namespace Proj_pavik;

/// <summary>What developers can do to condition packs from their console.</summary>
internal static class ConPackDeveloperCommands
{
    public static void Register()
    {
        DebugCostomControl.AddFunction("增加限时礼包", static id => Do(id, static pack => ConPackControl.I.AddLTCByID(pack)));
        DebugCostomControl.AddFunction("清空限时礼包", static id => Do(id, ConPackControl.I.RemoveLTC));
    }

    private static void Do(string id, Action<int> change)
    {
        if (int.TryParse(id, out var pack))
            change(pack);
    }
}
