/*
 * Shows the smuggling windows for buying and selling, with goods and renown set beforehand by
 * Load, except in the first example, which has the player's record alone.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Gallery.KnownPlayer;

namespace Pavik.Gallery;

internal sealed class SmuggleExamples : WindowExamples
{
    private const int Fog = 10034;
    private const int Thunder = 10035;

    protected override IEnumerable<WindowExample> All =>
    [
        For<ExploreSmuggleBuyUI>(New, [Fog, 52]),
        For<ExploreSmuggleBuyUI>(Midway, [Fog, 52], static () => Load(renown: 840)),
        For<ExploreSmuggleSaleUI>(Midway, [Thunder, 31], static () => Load(renown: 840)),
        For<ExploreSmuggleSaleUI>(Owner, [Fog, 52], static () => Load(renown: 840)),
    ];

    private static void Load(int renown)
    {
        ExploreSystemControl.DataFacade.SetHonour(renown);
        // Both goods are loaded, whichever one the window is opened with.
        foreach (var (goods, count, cost) in new[] { (Fog, 6, 40), (Thunder, 2, 55) })
        {
            UserItemControl.I.OnlyAddItem(goods, count);
            // Takes the cost of the whole lot, not of one piece: 6 * 40 = 240 for Fog.
            ExploreSystemControl.SmuggleCtrl.ChangeCost(goods, count * cost);
        }
    }
}
