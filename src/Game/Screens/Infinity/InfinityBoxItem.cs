namespace Proj_pavik.UI.MainMenu;

/// <summary>The boxes of a wave. A tap tells what they can hold.</summary>
public sealed class InfinityBoxItem : BaseItem
{
    private int box;

    /// <summary>A box that no row knows leaves its place empty.</summary>
    public void SetData(int boxId, int count, int wave)
    {
        box = boxId;
        gameObject.SetActive(ItemDropHelper.IsKnown(boxId));
        if (!gameObject.ActiveSelf)
            return;
        var row = STRItemDictionary.GetParam(boxId)!;
        Get<KitCell>("Img_Box").Show(row.Rate, row.Sprite, $"x{count}");
        Get<Text>("Txt_Wave").Content = LangText.GetFormat("WaveText1", wave);
    }

    protected override void Awake() => gameObject.GetComponent<Button>()!.AddClick(() => FerroxEntry.GetModule<UIModule>().Show<RuleUI>(box));
}
