namespace Proj_pavik.UI.MainMenu;

/// <summary>The boxes that the player gets for a wave of the infinity mode. A tap shows what they can contain.</summary>
public sealed class InfinityBoxItem : BaseItem
{
    private int boxItemId;

    /// <summary>Shows the boxes. If no table row has this id, hides the cell.</summary>
    public void SetData(int boxId, int count, int wave)
    {
        boxItemId = boxId;
        gameObject.SetActive(ItemDropHelper.IsKnownItem(boxId));
        if (!gameObject.ActiveSelf)
            return;
        var row = STRItemDictionary.GetParam(boxId)!;
        Get<KitCell>("Img_Box").Show(row.Rate, row.Sprite, $"x{count}");
        Get<Text>("Txt_Wave").Content = LangText.GetFormat("WaveText1", wave);
    }

    protected override void Awake() => gameObject.GetComponent<Button>()!.AddClick(() => FerroxEntry.GetModule<UIModule>().Show<RuleUI>(boxItemId));
}
