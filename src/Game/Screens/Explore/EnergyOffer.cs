namespace Proj_pavik.UI.MainMenu;

/// <summary>What <see cref="EnergyObtainUI"/> gives for a video, a few times a day.</summary>
/// <param name="Left">The key in <see cref="DailyDataControl"/> for how many more times the player can use the offer today.</param>
/// <param name="Title">The key of the window's title, which is also the text of the button.</param>
/// <param name="Tip">The key of the window's tip.</param>
/// <param name="Held">The key of the text that says how much the player has.</param>
/// <param name="Light">The outlet of the effect that shines behind the item.</param>
internal sealed record EnergyOffer(int Item, int VideoId, ItemWay Way, string Left, string Title, string Tip, string Held, string Light)
{
    public static readonly EnergyOffer Energy
        = new(Currency.Energy, 1025, ItemWay.广告体力, StrConst.DailyEnergyObtainCount, "ObtainEnergy", "energyObtainTip", "CurrentLeftEnergy", "pavik_eff_energy");

    public static readonly EnergyOffer Fuel
        = new(Currency.Fuel, 1027, ItemWay.产出_探索视频获取燃油, StrConst.DailyFuelObtainCount, "ObtainFuel", "FuelObtainTip", "CurrentLeftFuel", "pavik_eff_energy2");

    /// <summary>How much a video gives.</summary>
    public int Amount => this == Fuel ? ConfigMgr.Instance.constSettingConfig.ObtainFuel : ConfigMgr.Instance.constSettingConfig.ObtainEnergy;

    public string GetOwnedText() => this == Fuel
        ? LangText.GetFormat(Held, ExploreSystemControl.DataFacade.Fuel, UserIdentityManager.GetData(IdentityValueKind.FuelMax))
        : LangText.GetFormat(Held, EnergyControl.GetEnergy(), UserIdentityManager.GetData(IdentityValueKind.EnergyMax));
}
