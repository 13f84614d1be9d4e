namespace Proj_pavik;

/// <summary>A player has fallen for good.</summary>
public sealed class PvpPlayerDieInfo
{
    public int curScore;
}
