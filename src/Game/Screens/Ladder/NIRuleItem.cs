namespace Proj_pavik.UI.MainMenu;

/// <summary>The rule of the ten levels that the player stands among, where they have one.</summary>
public sealed class NIRuleItem : BaseItem
{
    private readonly SurPvpItem trick = new();

    private static NewInfinityControl Ladder => NewInfinityControl.I;

    /// <param name="onlyNew">Nothing is shown once the first of these levels is won.</param>
    public void Show(bool onlyNew)
    {
        var levels = Ladder.GetMissionConfigs();
        var isNew = Ladder.GetNIMaxLevel() < levels[0].id;
        // Whoever has won all flies none any more.
        var rule = Ladder.CheckHasNextMission() ? NewInfinityControl.FindRule(levels[0]) : null;
        gameObject.SetActive(rule is not null && (isNew || !onlyNew));
        if (rule is not var (found, seconds))
            return;
        trick.SetData(found);
        Get<Text>("Txt_When").Content = LangText.GetFormat("Ladder_Rule", levels[0].id, levels[^1].id, seconds);
        Get("New").SetActive(isNew);
    }

    protected override void InitializeComponent() => trick.InstantiateNoNewItem(gameObject);
}
