namespace Proj_pavik;

/// <summary>Message to the other player in a match: the sender's ship is lost for good.</summary>
public sealed class PvpPlayerDieInfo
{
    public int curScore;
}
