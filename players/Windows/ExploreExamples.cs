using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.KnownPlayer;

namespace Pavik.Players;

/// <summary>Examples of all events that a flight of exploration can meet.</summary>
public sealed class ExploreExamples : WindowExamples
{
    private const int Collect = 14;
    private const int HonourShop = 31;
    private const int Choice = 62;
    private const int FirstVoyage = 1;

    protected override IEnumerable<WindowExample> All => ExEventDictionary.GetParamList().SelectMany(static row => row.uiType switch
    {
        Collect => [Meet(row), Meet(row, () => UserItemControl.I.OnlyAddItem(int.Parse(row.extrainfo[2]), int.Parse(row.extrainfo[3])))],
        Choice => [Meet(row), Meet(row, static () => UseUpVideo(4006))],
        HonourShop => [Meet(row), Meet(row, SellForLess, Owner)],
        _ => (WindowExample[])[Meet(row)],
    });

    // Sets up the shop with its lowest prices, where one of the offers is sold already.
    private static void SellForLess()
    {
        ExploreSystemControl.DataFacade.ChangeChapter(ExChapterDictionary.GetParamList().MinBy(static voyage => voyage.discount)!.id);
        ExploreSystemControl.Instance.RandomShopItem(6);
        ExploreSystemControl.Instance.SetExploreShopState(1, 1);
    }

    // Meets the event on the first of the voyages that allow it.
    private static WindowExample Meet(ExEvent row, Action? given = null, KnownPlayer? player = null) => For<ExploreEventUI>(player ?? Midway, [row], () =>
    {
        ExploreSystemControl.DataFacade.ChangeChapter(row.Limit_Chapters.FirstOrDefault(FirstVoyage));
        given?.Invoke();
    }, frames: 60);
}
