using Proj_pavik;

namespace Pavik.Players;

/// <summary>Presses a button with the price of a product, so that the product is bought without opening the window that sells it.</summary>
public static class PurchaseSimulator
{
    public static void Buy(int product) => Buy(product, () => ProductControl.I.Buy(product));

    /// <param name="product">The product whose price the button shows. If the game has no such product, the button shows none.</param>
    /// <param name="buy">What the press does.</param>
    public static void Buy(int product, Action buy)
    {
        var thing = PackedAssets.Load<SceneObject>("UI/Kit/Button")!.Clone(FerroxEntry.GetModule<UIModule>().UIRoot);
        thing.GetComponent<KitButton>()!.SetPrice(ProductControl.I.GetPrice(product) is { } price ? [price] : []);
        var button = thing.GetComponent<Button>()!;
        button.AddClick(buy);
        button.OnSubmit();
        thing.DestroyNow();
    }
}
