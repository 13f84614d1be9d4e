using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

/// <summary>Examples of all events that a flight of exploration can meet.</summary>
public sealed class ExploreExamples : WindowExamples
{
    private const int CollectPanelType = 14;
    private const int HonourShopPanelType = 31;
    private const int ChoicePanelType = 62;
    private const int FirstVoyageId = 1;

    protected override IEnumerable<WindowExample> All => ExEventDictionary.GetParamList().SelectMany(static row => row.uiType switch
    {
        CollectPanelType =>
        [
            CreateEventExample(row),
            CreateEventExample(row, () => UserItemControl.I.OnlyAddItem(int.Parse(row.extrainfo[2]), int.Parse(row.extrainfo[3]))),
        ],
        ChoicePanelType => [CreateEventExample(row), CreateEventExample(row, static () => MarkVideoRewardTaken(4006))],
        HonourShopPanelType => [CreateEventExample(row), CreateEventExample(row, SetUpCheapShop, MaxedOut)],
        _ => (WindowExample[])[CreateEventExample(row)],
    });

    // Sets up the shop with its lowest prices, where one of the offers is sold already.
    private static void SetUpCheapShop()
    {
        ExploreSystemControl.DataFacade.ChangeChapter(ExChapterDictionary.GetParamList().MinBy(static voyage => voyage.discount)!.id);
        ExploreSystemControl.Instance.RandomShopItem(6);
        ExploreSystemControl.Instance.SetExploreShopState(1, 1);
    }

    // Meets the event on the first of the voyages that allow it.
    private static WindowExample CreateEventExample(ExEvent row, Action? given = null, SamplePlayer? player = null)
        => For<ExploreEventUI>(player ?? Midway, [row], () =>
        {
            ExploreSystemControl.DataFacade.ChangeChapter(row.Limit_Chapters.FirstOrDefault(FirstVoyageId));
            given?.Invoke();
        }, frames: 60);
}
