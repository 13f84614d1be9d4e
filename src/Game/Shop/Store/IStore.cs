namespace Proj_pavik;

/// <summary>Where products are paid for.</summary>
public interface IStore
{
    /// <summary>What the product costs; nothing where it isn't sold.</summary>
    UserItemData? GetPrice(int product);

    /// <summary>Lets the player pay. The answer may come at once, later or never.</summary>
    void Buy(int product, Action onPaid);
}
