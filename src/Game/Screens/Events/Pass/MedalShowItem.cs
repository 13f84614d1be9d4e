namespace Proj_pavik.UI.MainMenu;

/// <summary>One of the things that the paid track is shown with. A click tells more of it.</summary>
public sealed class MedalShowItem : BaseItem
{
    private STRItem? item;

    /// <summary>An id without a row changes nothing.</summary>
    /// <param name="count">How many of it the whole season brings.</param>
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
