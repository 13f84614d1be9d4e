namespace Proj_pavik.UI.MainMenu;

/// <summary>The panel for an event where somebody attacks, and the player can fight for rewards.</summary>
public sealed class BattleEventUI : IEventBase_New
{
    private const int FirstRewardIndex = 2;
    private const int ValuesPerReward = 4;

    /// <summary>The list of the rewards. Its last child is the cell that is copied for each reward.</summary>
    public SceneObject Content = null!;

    public LargeDrawing bossImg = null!;
    public Button confirmBtn = null!;
    public Button leaveBtn = null!;
    public LocalisedText condition = null!;
    public Text txt_fight = null!;

    private Cells<BoxRewardItem> rewardCells = null!;

    public override void InitEvent(ExEvent row)
    {
        base.InitEvent(row);
        condition.Key = row.Des;
        txt_fight.Content = $"{LangText.GetText("chuzhan")}!";
        bossImg.Show(GetStr(1));
        // If the stage has no row, the player can only leave.
        confirmBtn.SceneObject.SetActive(StageDictionary.GetParam(GetInt(0)) is not null);
        var rewards = Math.Max(0, row.extrainfo.Length - FirstRewardIndex) / ValuesPerReward;
        rewardCells.Show(Enumerable.Range(0, rewards).Select(static reward => FirstRewardIndex + (reward * ValuesPerReward)), ShowReward);
    }

    protected override void OnCreated()
    {
        rewardCells = new Cells<BoxRewardItem>(Content);
        confirmBtn.AddClick(Fight);
        leaveBtn.AddClick(Finish);
    }

    private void Fight()
    {
        if (TryDecide())
            ExploreSystemControl.EnterEventBattle(exEvent, GetInt(0), exEvent.extrainfo);
    }

    /// <param name="place">The index in <see cref="ExEvent.extrainfo"/> of the reward's four numbers:
    /// the kind of star to earn, its target, the item and its count.</param>
    private void ShowReward(BoxRewardItem cell, int place)
    {
        var star = GetInt(place);
        cell.SetData(new UserItemData(GetInt(place + 2), GetInt(place + 3)), showName: true);
        cell.SetNameText(new EvaluateInfo(star, GetInt(place + 1)).GetDesText());
        cell.transform.FindInChildren("SpecialTitle")?.SceneObject.SetActive(star > 0);
    }
}
