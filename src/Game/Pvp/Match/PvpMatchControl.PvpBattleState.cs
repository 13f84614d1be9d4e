namespace Proj_pavik;

public sealed partial class PvpMatchControl
{
    /// <summary>How far the battle of a match has come.</summary>
    public enum PvpBattleState
    {
        unKnown = 0,
        Gameing = 1,

        /// <summary>The player has finished, and waits for the opponent.</summary>
        Waiting = 2,

        Settling = 3,
        Finish = 4,
    }
}
