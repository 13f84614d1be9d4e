namespace Proj_pavik;

public sealed partial class PvpMatchControl
{
    /// <summary>The messages that the games of both players send to each other during a battle.</summary>
    public enum ClientEventType
    {
        UnKnown = 0,
        CurScore = 1,
        FireLv = 2,
        WaveInfo = 3,
        DieInfo = 4,
        WaveEnd = 5,
        Escape = 6,
        Emoji = 7,
        Interpere = 8,
    }
}
