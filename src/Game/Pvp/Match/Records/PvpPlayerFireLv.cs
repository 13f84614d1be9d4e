namespace Proj_pavik;

/// <summary>The level of a player's weapon has changed.</summary>
public sealed class PvpPlayerFireLv
{
    public int fireLv;
}
