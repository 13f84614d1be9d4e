namespace Proj_pavik.UI.MainMenu;

/// <summary>A reward of the paid track, shown in <see cref="BuyMedalUI"/>. A click opens its details.</summary>
public sealed class MedalShowItem : BaseItem
{
    private STRItem? item;

    /// <summary>Shows the item with its count. If the id is unknown, nothing changes.</summary>
    /// <param name="count">How many of the item the paid track brings in the whole season.</param>
    public void InitItem(int id, int count)
    {
        if (!STRItemDictionary.Contain(id))
            return;
        item = STRItemDictionary.GetParam(id)!;
        Get<KitCell>("Cell").Show(item.Rate, item.Sprite, $"{count}");
    }

    protected override void Awake() => Get<Button>("Cell").AddClick(OnItemClick);

    private void OnItemClick()
    {
        if (item is { Type: STRItemType.ChangeToEquipment, ItemEffectArray: [var first, ..] })
            FerroxEntry.GetModule<UIModule>().Show<EquipDetalUI>(EquipmentDictionary.GetParam(ItemEffectInterpreter.GetEquipmentKeyByEffect(first)));
        else if (item is not null)
            FerroxEntry.GetModule<UIModule>().Show<ItemDetalUI>(item.id);
    }
}
