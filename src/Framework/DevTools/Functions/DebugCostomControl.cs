namespace Ferrox;

/// <summary>Shortcuts for developers, by name.</summary>
[StandIn("developer console")]
public static class DebugCostomControl
{
    /// <summary>Nothing happens in a release.</summary>
    /// <param name="name">What stands behind "·" are the names of its arguments.</param>
    public static void AddFunction(string name, Action<string> run) { }
}
