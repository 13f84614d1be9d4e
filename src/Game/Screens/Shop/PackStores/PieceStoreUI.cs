namespace Proj_pavik.UI.MainMenu;

/// <summary>The store that sells parts of ships.</summary>
public sealed class PieceStoreUI() : PackStoreUI<PieceStoreControl, PiecePackItem>(new PackStoreTexts("PartShopRule", "PiecePackCardTitle"))
{
    protected override string FormatTime(long seconds) => LangText.GetFormat("NextFreshTime", DateTools.FormatToDay(seconds));
}
