using System.Globalization;

namespace Proj_pavik.UI.MainMenu;

/// <summary>The panel for a market of smugglers. Its prices are set when the event begins, see <see cref="SmugglePriceMode"/>.</summary>
public sealed class SmuggleEventUI : IEventBase_New
{
    private const int MinExtraInfoLength = 3;
    private const int UnitsPerPercent = 100;

    /// <summary>The list of the goods. Its last child is the cell that is copied for each of them.</summary>
    public SceneObject Content = null!;

    public Button btn_leave = null!;
    public KitCounter RenownCounter = null!;

    private Cells<SmuggleItem> goodsCells = null!;
    private int[] goodsPrices = [];

    private static ExploreDataFacade ExploreDataFacade => ExploreSystemControl.DataFacade;

    public override void InitEvent(ExEvent row)
    {
        base.InitEvent(row);
        goodsPrices = row.extrainfo.Length < MinExtraInfoLength ? [] : [.. SmuggleItemDetailDictionary.GetParamList().Select(DeterminePrice)];
        RenownCounter.SetSourceButtonVisible(isThere: false);
        RefreshEvent();
    }

    /// <summary>Updates what the player holds. The prices stay the same.</summary>
    public void RefreshEvent()
    {
        RenownCounter.CountTo(ExploreDataFacade.Honour);
        goodsCells.Show(SmuggleItemDetailDictionary.GetParamList().Zip(goodsPrices), static (cell, goods) => cell.SetData(goods.First.id, goods.Second));
    }

    protected override void OnCreated()
    {
        goodsCells = new Cells<SmuggleItem>(Content);
        btn_leave.AddClick(Finish);
    }

    private int DeterminePrice(SmuggleItemDetail goods, int place) => (SmugglePriceMode)GetInt(0) switch
    {
        SmugglePriceMode.Floating => ApplyPriceChange(goods, GetInt(place + 1)),
        SmugglePriceMode.RandomFloating => ApplyPriceChange(goods, RandomHelper.Random(GetInt(1), GetInt(2))),
        _ => ParsePrice(GetStr(place + 1)) ?? goods.standardPrice,
    };

    private static int? ParsePrice(string text)
        => int.TryParse(text.Replace("%", "", StringComparison.Ordinal), CultureInfo.InvariantCulture, out var price) ? price : null;

    private static int ApplyPriceChange(SmuggleItemDetail goods, int percent)
    {
        var drift = Math.Clamp(ExploreDataFacade.GetSmugglePriceOffset(goods.id) / UnitsPerPercent + percent, -goods.priceLowerLimit, goods.priceUpperLimit);
        ExploreDataFacade.UpdateSmugglePirceFloating(goods.id, drift * UnitsPerPercent);
        return (int)MathF.Ceiling((drift * 0.01f + 1) * goods.standardPrice);
    }
}
