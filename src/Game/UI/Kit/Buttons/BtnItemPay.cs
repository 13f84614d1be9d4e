namespace Proj_pavik;

/// <summary>A button with which the player pays a price in items. The <see cref="KitButton"/> on the same object shows the price.</summary>
public sealed class BtnItemPay : Component
{
    private Action? payAction;

    /// <summary>Sets the price and what happens after a click; replaces earlier settings.</summary>
    /// <param name="price">Pairs of item id and count.</param>
    /// <param name="onAnswer">Called after each click with whether the player has paid. If not, the player is also shown where to get more.</param>
    public void InitBtn(int[] price, ItemWayInfo way, Action<bool> onAnswer)
    {
        ShowPrice(price);
        payAction = () =>
        {
            var isPaid = UserItemControl.I.TryUseItem(way, price, showLack: true);
            ShowPrice(price);
            onAnswer(isPaid);
        };
    }

    protected override void OnCreated() => GetComponent<Button>()!.AddClick(() => payAction?.Invoke());

    private void ShowPrice(int[] price) => GetComponent<KitButton>()?.SetPrice([.. UserItemControl.GetItemList(price)]);
}
