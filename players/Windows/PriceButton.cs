using Proj_pavik;

namespace Pavik.Players;

/// <summary>A button with the price of a product, for whoever buys that without the window that sells it.</summary>
public static class PriceButton
{
    public static void Press(int product) => Press(product, () => ProductControl.I.Buy(product));

    /// <param name="product">Without such a one, the button shows no price.</param>
    /// <param name="buy">What the press does.</param>
    public static void Press(int product, Action buy)
    {
        var thing = PackedAssets.Load<SceneObject>("UI/Kit/Button")!.Clone(FerroxEntry.GetModule<UIModule>().UIRoot);
        thing.GetComponent<KitButton>()!.SetPrice(ProductControl.I.GetPrice(product) is { } price ? [price] : []);
        var button = thing.GetComponent<Button>()!;
        button.AddClick(buy);
        button.OnSubmit();
        thing.DestroyNow();
    }
}
