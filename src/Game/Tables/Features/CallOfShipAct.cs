namespace Proj_pavik;

/// <summary>A ship that can be drawn in the event "CallOfShip".</summary>
public sealed class CallOfShipAct : ConfigRow
{
    public int ShipId;
    public string sprite = "";

    /// <summary>The key of a picture with words in it; there is such a picture for each language.</summary>
    public string title = "";

    public UniversalDrawType DrawType;

    /// <summary>Four of the possible rewards, which the window shows: pairs of item id and count.</summary>
    public int[] RewardReview = [];
}
