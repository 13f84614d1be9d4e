namespace Proj_pavik;

/// <summary>What something was opened or taken for; the statistics use the names.</summary>
public enum PurchaseWay
{
    Free = 0,
    Buy = 1,
    AD = 2,
}
