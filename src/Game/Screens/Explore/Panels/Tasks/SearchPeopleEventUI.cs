namespace Proj_pavik.UI.MainMenu;

/// <summary>Somebody is missing; the same panel then shows that he is found.</summary>
public sealed class SearchPeopleEventUI : IEventBase_New
{
    private const int Found = 1;
    private const int FirstPool = 2;

    public SceneObject objTarget = null!;
    public Text TxtFind = null!;
    public Text TxtTarget = null!;
    public Button BtnAccept = null!;
    public Button BtnFinish = null!;
    public Button BtnLeave = null!;

    /// <summary>Its last child is the cell that is shown for each reward.</summary>
    public SceneObject rewardContent = null!;

    private Cells<BoxRewardItem> cells = null!;
    private UserItemData[] rewardItems = [];

    public override void InitEvent(ExEvent row)
    {
        base.InitEvent(row);
        var isFound = GetInt(1) == Found;
        TxtFind.Content = LangText.GetText("Find");
        TxtTarget.Content = LangText.GetText(ExNPCDictionary.GetParam(GetInt(0))?.npcName);
        rewardItems = DrawItems(FirstPool);
        cells.Show(rewardItems);
        BtnFinish.SceneObject.SetActive(isFound);
        BtnAccept.SceneObject.SetActive(!isFound);
        BtnLeave.SceneObject.SetActive(!isFound);
        objTarget.SetActive(!isFound);
    }

    protected override void OnCreated()
    {
        cells = new Cells<BoxRewardItem>(rewardContent);
        BtnAccept.AddClick(() => Answer(exEvent.option1));
        BtnLeave.AddClick(Leave);
        BtnFinish.AddClick(FinishSearch);
    }

    private void FinishSearch()
    {
        if (Decide())
            FinishTask(ItemWay.产出_探索寻人给予物品事件, rewardItems);
    }
}
