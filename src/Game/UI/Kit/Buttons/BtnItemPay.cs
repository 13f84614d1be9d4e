namespace Proj_pavik;

/// <summary>Sells something for items of the bag, which the button beside it shows with their counts.</summary>
public sealed class BtnItemPay : Component
{
    private Action? pay;

    /// <summary>From now on a press pays this and nothing that was said before.</summary>
    /// <param name="price">Items and counts, in turn.</param>
    /// <param name="onAnswer">Is told whether it was paid; if not, the player sees where to get more.</param>
    public void InitBtn(int[] price, ItemWayInfo way, Action<bool> onAnswer)
    {
        ShowPrice(price);
        pay = () =>
        {
            var isPaid = UserItemControl.I.TryUseItem(way, price, showLack: true);
            ShowPrice(price);
            onAnswer(isPaid);
        };
    }

    protected override void OnCreated() => GetComponent<Button>()!.AddClick(() => pay?.Invoke());

    private void ShowPrice(int[] price) => GetComponent<KitButton>()?.SetPrice([.. UserItemControl.GetItemList(price)]);
}
