namespace Proj_pavik.UI.MainMenu;

/// <summary>The hangar, where the player unlocks and raises ships. Its argument is the id of the ship to show, or 0 for the one that was shown last.</summary>
public sealed class ShipCustomUI : HangarUI
{
    // How many plans a ship must cost at least to be unlocked here. Ships that cost less come with the missions.
    private const int MinUnlockPlans = 50;

    protected override UIEnum OtherPage => UIEnum.WingmanCustomUI;

    protected override IEnumerable<HangarUnit> Units => ShipShowDataDictionary.GetParamAll().Select(static row => new HangarShip(row));

    protected override int InitialIndex => GetStripIndex(GetArg<int>()) is >= 0 and var asked ? asked : PlayerShipControl.I.GetCurSelectShipIndex();

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("SwitchShip").AddClick(static () => UIModule.Show<SwitchShipUI>());
    }

    protected override void SaveSelectedIndex(int index) => PlayerShipControl.I.SetCurSelectShip(index);

    protected override void ShowModel(HangarUnit unit) => Get<HomeShipItem>("HomeShipItem").ShowShip(((PlayerShip)unit.TableRow).id);

    protected override void ReleaseModel() => Get<HomeShipItem>("HomeShipItem").ReleaseShip();

    protected override string GetOtherPageSpriteName()
    {
        var wingman = WingmanDictionary.GetParam(WingmanControl.I.GetCurrentUseWingman(0)) ?? WingmanDictionary.GetParamList().FirstOrDefault();
        return wingman is null ? "" : WingmanControl.I.GetWingmanSprite(wingman);
    }

    protected override bool IsUnlockOffered(HangarUnit unit) => unit.UnlockPrice is [_, >= MinUnlockPlans, ..];
}
