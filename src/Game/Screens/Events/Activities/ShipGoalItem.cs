namespace Proj_pavik.UI.MainMenu;

/// <summary>A goal that an event sets for a ship. Buttons lead to where the player can reach the goal, and take its reward.</summary>
public abstract class ShipGoalItem<TGoal> : BaseItem where TGoal : ShipGoal
{
    private TGoal goal = null!;

    /// <summary>Returns the state of the goal: one of the constants in <see cref="ShipGoals"/>.</summary>
    protected abstract int GetState(TGoal goal);

    protected abstract void Claim(TGoal goal);

    protected abstract void OpenTargetScreen(TGoal goal);

    protected void Show(TGoal shown)
    {
        goal = shown;
        var state = GetState(goal);
        var shipName = LangText.GetText(ShipShowDataDictionary.GetParam(goal.Count[0])?.name ?? "");
        Get<Text>("text_missionDes").Content = LangText.GetFormat(goal.TaskDes, shipName, goal.Count[1]);
        Cells<BoxRewardItem>("rewards").Show(TempDataManager.SplitRewards(goal.Rewards), state == ShipGoals.ClaimedState);
        Get("btn_claim").SetActive(state == ShipGoals.ReachedState);
        Get("btn_go").SetActive(state == ShipGoals.UnreachedState);
        Get("img_claimed").SetActive(state == ShipGoals.ClaimedState);
        Get<KitButton>("btn_go").SetText(LangText.GetText(goal.JumpDes));
    }

    protected override void Awake()
    {
        Get<Button>("btn_claim").AddClick(() => Claim(goal));
        Get<Button>("btn_go").AddClick(() => OpenTargetScreen(goal));
    }
}
