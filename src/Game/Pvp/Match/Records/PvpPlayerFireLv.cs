namespace Proj_pavik;

/// <summary>Message to the other player in a match: the weapon level of the sender's ship has changed.</summary>
public sealed class PvpPlayerFireLv
{
    public int fireLv;
}
