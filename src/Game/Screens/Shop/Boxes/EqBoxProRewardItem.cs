namespace Proj_pavik.UI.MainMenu;

/// <summary>An extra reward for opening a certain number of boxes, and whether the player has already got it.</summary>
public sealed class EqBoxProRewardItem : BaseItem
{
    private readonly BoxRewardItem rewardCell = new();
    private EquipmentBox box = null!;

    public void InitItem(EquipmentBox box)
    {
        this.box = box;
        gameObject.GetComponent<RenderItem>()!.AddListener(data => StoreItem((int[])data!), null);
    }

    /// <param name="due">The number of boxes, and the id of the pool from which the reward comes.</param>
    public void StoreItem(int[] due)
    {
        var opened = box.OpenedCount;
        var isReached = opened >= due[0];
        Get("Img_get").SetActive(isReached);
        Get("Img_open").SetActive(!isReached);
        Get<Text>("Text_Des").Content = LangText.GetFormat("EqBoxTimesTip", ProgressFormatter.Format(opened, due[0]));
        Get<KitBar>("Bar").Show((float)opened / due[0], isAnimated: false);
        rewardCell.SetData(box.GetBoxCountReward(due[0], due[1]), showName: false);
    }

    protected override void Awake() => rewardCell.InstantiateNoNewItem(Get("BoxRewardItem"));
}
