namespace Proj_pavik.UI.MainMenu;

/// <summary>Three battles for resources, each with levels and a few tries a day.</summary>
public sealed class ResourceChallengeUI : UIOrderBase
{
    private static readonly BattleMode[] Modes = [BattleMode.RS_Gold, BattleMode.RS_Maze, BattleMode.RS_Equip];

    private List<RSItem> items = [];

    public ResourceChallengeUI() => Weight = 1;

    public void RefreshData()
    {
        items.ForEach(static item => item.RefreshData());
        // One button burns at most.
        items.Find(static item => item.CanFly)?.btn_challenge.Show(ButtonLook.Go);
    }

    public override void OnWakeup() => RefreshData();

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_return").AddClick(GoBack);
        items = Get("Content").GetComponentsInChildren<RSItem>();
        items.ForEach(item => item.Turned = RefreshData);
        // The new day has chosen anew.
        Hear(MyGlobalEventType.CD_TimeRefreshZero, _ => ShowLevels());
        ShowLevels();
    }

    private void ShowLevels()
    {
        foreach (var (item, mode) in items.Zip(Modes))
            item.SetData((int)mode);
        RefreshData();
    }

    private void GoBack()
    {
        CloseSelf();
        Module.Show<ChallengeUI>(false);
    }
}
