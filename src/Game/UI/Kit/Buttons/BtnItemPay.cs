namespace Proj_pavik;

/// <summary>Sells something for an item of the bag, which the button beside it shows with its count.</summary>
public sealed class BtnItemPay : Component
{
    /// <param name="price">Item and count.</param>
    /// <param name="onAnswer">Is told whether it was paid; if not, the player sees where to get more.</param>
    public void InitBtn(int[] price, ItemWayInfo way, Action<bool> onAnswer)
    {
        var cost = new UserItemData(price[0], price[1]);
        GetComponent<KitButton>()?.SetPrice(cost);
        SceneObject.AddClick(() =>
        {
            var isPaid = UserItemControl.I.TryUseItem(way, cost, showLack: true);
            GetComponent<KitButton>()?.SetPrice(cost);
            onAnswer(isPaid);
        });
    }
}
