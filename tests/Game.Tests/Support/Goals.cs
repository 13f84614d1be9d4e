using Proj_pavik;

namespace Pavik.Game.Tests;

internal static class Goals
{
    /// <summary>For players who are made to have come far: the goals that they have reached by then come to meet nobody, and bring nothing.</summary>
    public static void Settle()
    {
        GameHistoryControl.I.CheckFinish();
        GameHistoryControl.I.OneClickCollection(GameHistoryControl.I.GetAllEnableHistory());
    }
}
