namespace Proj_pavik.UI.MainMenu;

/// <summary>What <see cref="EnergyObtainUI"/> gives for a video, a few times a day.</summary>
/// <param name="RemainingUsesKey">The key in <see cref="DailyDataControl"/> for how many more times the player can use the offer today.</param>
/// <param name="TitleKey">The key of the window's title, which is also the text of the button.</param>
/// <param name="TipKey">The key of the window's tip.</param>
/// <param name="OwnedTextKey">The key of the text that says how much the player has.</param>
/// <param name="LightOutletName">The outlet of the effect that shines behind the item.</param>
internal sealed record EnergyOffer(
    int ItemId,
    int VideoId,
    ItemWay Reason,
    string RemainingUsesKey,
    string TitleKey,
    string TipKey,
    string OwnedTextKey,
    string LightOutletName)
{
    public static readonly EnergyOffer Energy
        = new(Currency.Energy, 1025, ItemWay.广告体力, StrConst.DailyEnergyObtainCount, "ObtainEnergy", "energyObtainTip", "CurrentLeftEnergy", "pavik_eff_energy");

    public static readonly EnergyOffer Fuel
        = new(Currency.Fuel, 1027, ItemWay.产出_探索视频获取燃油, StrConst.DailyFuelObtainCount, "ObtainFuel", "FuelObtainTip", "CurrentLeftFuel", "pavik_eff_energy2");

    /// <summary>How much a video gives.</summary>
    public int Amount => this == Fuel ? ConfigMgr.Instance.constSettingConfig.ObtainFuel : ConfigMgr.Instance.constSettingConfig.ObtainEnergy;

    public string GetOwnedText() => this == Fuel
        ? LangText.GetFormat(OwnedTextKey, ExploreSystemControl.DataFacade.Fuel, UserIdentityManager.GetData(IdentityValueKind.FuelMax))
        : LangText.GetFormat(OwnedTextKey, EnergyControl.GetEnergy(), UserIdentityManager.GetData(IdentityValueKind.EnergyMax));
}
