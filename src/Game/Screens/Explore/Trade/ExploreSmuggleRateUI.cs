namespace Proj_pavik.UI.MainMenu;

/// <summary>Lists the share that smugglers keep for themselves, by how well they know the player. The whole list stands in the template.</summary>
public sealed class ExploreSmuggleRateUI : UIOrderBase
{
    public ExploreSmuggleRateUI() => Weight = 100;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_bgClose").AddClick(CloseSelf);
    }
}
