namespace Proj_pavik.UI.MainMenu;

/// <summary>The base of panels for events where somebody asks the player for a favour. When the favour is done, the same panel gives the rewards.</summary>
public abstract class ErrandEventUI : IEventBase_New
{
    /// <summary>The place in <see cref="ExEvent.extrainfo"/> where the drop pools of the rewards begin.</summary>
    public const int FirstPoolIndex = 2;

    public Button BtnAccept = null!;
    public Button BtnLeave = null!;
    public Button BtnFinish = null!;

    /// <summary>The list of the rewards. Its last child is the cell that is copied for each reward.</summary>
    public SceneObject rewardContent = null!;

    private Cells<BoxRewardItem> rewardCells = null!;
    private UserItemData[] rewardItems = [];

    protected abstract bool IsDone { get; }

    protected abstract ItemWay RewardReason { get; }

    public override void InitEvent(ExEvent row)
    {
        base.InitEvent(row);
        rewardItems = DrawRandomItems(FirstPoolIndex);
        rewardCells.Show(rewardItems);
        BtnFinish.SceneObject.SetActive(IsDone);
        BtnAccept.SceneObject.SetActive(!IsDone);
        BtnLeave.SceneObject.SetActive(!IsDone);
    }

    protected override void OnCreated()
    {
        rewardCells = new Cells<BoxRewardItem>(rewardContent);
        BtnAccept.AddClick(() => Answer(exEvent.option1));
        BtnLeave.AddClick(Leave);
        BtnFinish.AddClick(FinishErrand);
    }

    private void FinishErrand()
    {
        if (TryDecide())
            FinishTask(RewardReason, rewardItems);
    }
}
