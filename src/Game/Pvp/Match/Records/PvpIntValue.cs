namespace Proj_pavik;

/// <summary>A player has used the row with that id.</summary>
public sealed class PvpIntValue
{
    public int value;
}
