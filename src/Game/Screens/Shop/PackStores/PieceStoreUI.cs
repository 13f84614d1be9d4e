namespace Proj_pavik.UI.MainMenu;

/// <summary>Sells parts of ships.</summary>
public sealed class PieceStoreUI : PackStoreUI<PieceStoreControl, PiecePackItem>
{
    public PieceStoreUI() : base(new PackStoreTexts("PartShopRule", "PiecePackCardTitle"))
        => InitUIShowState(UIShowState.ShowAll, UIShowState.HideAll);

    protected override string FormatTime(long seconds) => LangText.GetFormat("NextFreshTime", DateTools.FormatToDay(seconds));
}
