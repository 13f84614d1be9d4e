namespace Proj_pavik.UI.MainMenu;

/// <summary>Compares a piece of the bag with the worn piece into which it can be merged. Opened with the worn piece and the other one.</summary>
public sealed class EquipMixUI : UIOrderBase
{
    public EquipMixUI() => Weight = 10;

    public override void Refresh()
    {
        var worn = GetArg<EquipmentRunTimeData>(0)!;
        var other = GetArg<EquipmentRunTimeData>(1)!;
        Get<MixItem>("MainItem").InitItem(worn);
        Get<MixItem>("MixItem").InitItem(other);
        ShowReturnedItems([.. ItemDropHelper.TwoValue2Item(other.equipment.splitRwds)]);
        Get("consume").SetActive(worn.equipment.mixConsume.Length > 1);
        if (worn.equipment.mixConsume is [var item, var count, ..])
            Get<ConsumeItem>("consume").Init(item, count, showFrame: false);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_return").AddClick(ReturnToEquipment);
        // The button stays hidden, because a merge would take the piece and its price and give nothing for them.
        Get("btn_mix").SetActive(false);
    }

    private void ShowReturnedItems(UserItemData[] items)
    {
        var places = Get("Rwds").GetChildrenTransform();
        for (var i = 0; i < places.Count; i++)
        {
            places[i].SceneObject.SetActive(i < items.Length);
            if (i >= items.Length)
                continue;
            places[i].GetComponent<Image>()!.SetSpriteAuto(STRItemDictionary.GetParam(items[i].ID)?.Sprite);
            places[i].GetComponentInChildren<Text>()!.Content = $"{items[i].Num}";
        }
    }

    private void ReturnToEquipment()
    {
        CloseSelf();
        UIModule.Show<EquipmentUI>();
    }
}
