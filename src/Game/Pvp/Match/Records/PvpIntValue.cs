namespace Proj_pavik;

/// <summary>Message to the other player in a match: the sender has used the table row with this id, for example a trick or an emoji.</summary>
public sealed class PvpIntValue
{
    public int value;
}
