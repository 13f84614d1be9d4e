namespace Proj_pavik.UI.MainMenu;

/// <summary>The window of the three resource challenges. Each has several levels and a few tries a day.</summary>
public sealed class ResourceChallengeUI : UIOrderBase
{
    private static readonly BattleMode[] Modes = [BattleMode.RS_Gold, BattleMode.RS_Maze, BattleMode.RS_Equip];

    private List<RSItem> challengeItems = [];

    public ResourceChallengeUI() => Weight = 1;

    public void RefreshData()
    {
        challengeItems.ForEach(static item => item.RefreshData());
        // Highlights the button of the first challenge that the player can start, and no other, so that the next step is clear.
        challengeItems.Find(static item => item.CanStartFree)?.btn_challenge.UnlockAndSetLook(ButtonLook.Go);
    }

    public override void OnWakeup() => RefreshData();

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_return").AddClick(GoBack);
        challengeItems = Get("Content").GetComponentsInChildren<RSItem>();
        challengeItems.ForEach(item => item.LevelSelected = RefreshData);
        // At midnight, the game selects the highest open level of each challenge anew.
        Listen(MyGlobalEventType.CD_TimeRefreshZero, _ => ShowChallenges());
        ShowChallenges();
    }

    private void ShowChallenges()
    {
        foreach (var (item, mode) in challengeItems.Zip(Modes))
            item.SetData((int)mode);
        RefreshData();
    }

    private void GoBack()
    {
        CloseSelf();
        UIModule.Show<ChallengeUI>(false);
    }
}
