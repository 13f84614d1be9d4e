namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the special rule of the ten ladder levels that the player is flying now. If they have no rule, this is hidden.</summary>
public sealed class NIRuleItem : BaseItem
{
    private readonly SurPvpItem interferenceView = new();

    private static NewInfinityControl NewInfinityControl => NewInfinityControl.I;

    /// <param name="onlyNew">Whether to hide the rule once the player has won the first of these levels.</param>
    public void Show(bool onlyNew)
    {
        var levels = NewInfinityControl.GetMissionConfigs();
        var isNew = NewInfinityControl.GetNIMaxLevel() < levels[0].id;
        // After the last level, the player has no level left to fly, and so no rule applies.
        var rule = NewInfinityControl.CheckHasNextMission() ? NewInfinityControl.FindLevelTrick(levels[0]) : null;
        gameObject.SetActive(rule is not null && (isNew || !onlyNew));
        if (rule is not var (found, seconds))
            return;
        interferenceView.SetData(found);
        Get<Text>("Txt_When").Content = LangText.GetFormat("Ladder_Rule", levels[0].id, levels[^1].id, seconds);
        Get("New").SetActive(isNew);
    }

    protected override void InitializeComponent() => interferenceView.InstantiateNoNewItem(gameObject);
}
