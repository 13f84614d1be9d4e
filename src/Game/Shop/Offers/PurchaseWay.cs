namespace Proj_pavik;

/// <summary>How the player got something: for free, for a payment or for a video. The names appear in the statistics.</summary>
public enum PurchaseWay
{
    Free = 0,
    Buy = 1,
    AD = 2,
}
