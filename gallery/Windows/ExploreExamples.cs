using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Gallery.KnownPlayer;

namespace Pavik.Gallery;

internal sealed class ExploreExamples : WindowExamples
{
    private const int Search = 13;
    private const int Collect = 14;
    private const int Bargain = 22;
    private const int Delivery = 27;
    private const int HonourShop = 31;

    protected override IEnumerable<WindowExample> All =>
    [
        .. new[] { 11, 12, Search, Collect, 15, 21, Bargain, 23, Delivery, HonourShop, 51, 61, 62 }.Select(static kind => Meet(kind)),
        Meet(Search, static row => row.extrainfo[1] == "1"),
        Meet(Delivery, static row => row.extrainfo[0] == "1"),
        Meet(Collect, given: static row => UserItemControl.I.OnlyAddItem(int.Parse(row.extrainfo[2]), int.Parse(row.extrainfo[3]))),
        Meet(HonourShop, given: static _ => SellOne(), player: Owner),
    ];

    private static void SellOne()
    {
        ExploreSystemControl.Instance.RandomShopItem(6);
        ExploreSystemControl.Instance.SetExploreShopState(1, 1);
    }

    /// <summary>The first event of that kind.</summary>
    private static WindowExample Meet(int kind, Predicate<ExEvent>? which = null, Action<ExEvent>? given = null, KnownPlayer? player = null)
    {
        var arguments = new object?[1];
        return For<ExploreEventUI>(player ?? Midway, arguments, () =>
        {
            var row = ExEventDictionary.GetParamList().Find(row => row.uiType == kind && which?.Invoke(row) != false)!;
            arguments[0] = row;
            given?.Invoke(row);
        }, frames: 60);
    }
}
