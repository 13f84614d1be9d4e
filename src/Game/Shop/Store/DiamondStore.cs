/*
 * Reads prices from the product's item; one without a positive NeedDiamond has no price.
 */
namespace Proj_pavik;

/// <summary>Sells products for diamonds, which the player pays at once.</summary>
public sealed class DiamondStore : IStore
{
    public UserItemData? GetPrice(int product)
        => ProductControl.GetProductItem(product) is { NeedDiamond: > 0 } item ? new UserItemData(Currency.Diamonds, item.NeedDiamond) : null;

    public void Buy(int product, Action onPaid)
    {
        // The callback runs before Buy returns, and not at all if payment fails.
        if (GetPrice(product) is { } price && UserItemControl.I.TryUseItem(new ItemWayInfo(ItemWay.消耗_商店购买, product), price, showLack: true))
            onPaid();
    }
}
