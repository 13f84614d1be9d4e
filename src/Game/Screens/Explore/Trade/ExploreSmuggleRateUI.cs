namespace Proj_pavik.UI.MainMenu;

/// <summary>What smugglers keep for themselves, by how well they know the player. All of it stands in the template.</summary>
public sealed class ExploreSmuggleRateUI : UIOrderBase
{
    public ExploreSmuggleRateUI() => Weight = 100;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_bgClose").AddClick(CloseSelf);
    }
}
