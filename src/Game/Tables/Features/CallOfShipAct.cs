namespace Proj_pavik;

/// <summary>A ship that an activity calls for.</summary>
public sealed class CallOfShipAct : ConfigRow
{
    public int ShipId;
    public string sprite = "";

    /// <summary>The key of a picture with words.</summary>
    public string title = "";

    public UniversalDrawType DrawType;

    /// <summary>Four rewards to show: item and count, in turn.</summary>
    public int[] RewardReview = [];
}
