namespace Proj_pavik;

/// <summary>A store in which the player pays for products.</summary>
public interface IStore
{
    /// <summary>The price of the product; null if it isn't sold.</summary>
    UserItemData? GetPrice(int product);

    /// <summary>Lets the player pay. The callback may come at once, later or never.</summary>
    void Buy(int product, Action onPaid);
}
