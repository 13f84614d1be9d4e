namespace Proj_pavik.UI.MainMenu;

/// <summary>Somebody asks for a favour; the same panel then shows that it is done, and brings the thanks.</summary>
public abstract class ErrandEventUI : IEventBase_New
{
    /// <summary>From where on the event names what it brings.</summary>
    public const int FirstPool = 2;

    public Button BtnAccept = null!;
    public Button BtnLeave = null!;
    public Button BtnFinish = null!;

    /// <summary>Its last child is the cell that is shown for each reward.</summary>
    public SceneObject rewardContent = null!;

    private Cells<BoxRewardItem> cells = null!;
    private UserItemData[] rewardItems = [];

    protected abstract bool IsDone { get; }

    protected abstract ItemWay Way { get; }

    public override void InitEvent(ExEvent row)
    {
        base.InitEvent(row);
        rewardItems = DrawItems(FirstPool);
        cells.Show(rewardItems);
        BtnFinish.SceneObject.SetActive(IsDone);
        BtnAccept.SceneObject.SetActive(!IsDone);
        BtnLeave.SceneObject.SetActive(!IsDone);
    }

    protected override void OnCreated()
    {
        cells = new Cells<BoxRewardItem>(rewardContent);
        BtnAccept.AddClick(() => Answer(exEvent.option1));
        BtnLeave.AddClick(Leave);
        BtnFinish.AddClick(TakeThanks);
    }

    private void TakeThanks()
    {
        if (Decide())
            FinishTask(Way, rewardItems);
    }
}
