using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Gallery;

/// <summary>What windows need to show something: the gallery and the test of all windows open them so. Whoever adds a window with arguments adds a line.</summary>
internal static class WindowExamples
{
    // A window may have several lines; one without any is opened without arguments.
    private static readonly WindowExample[] Listed =
    [
        For<MessageUI>(then: static window => window.ShowMoveMessage1("+250 ★", 0, 3)),
        For<MessageUI>(then: static window => window.ShowWaitingPage(true, 10, null)),
        For<MissionListUI>(given: PassChapter),
    ];

    public static IEnumerable<WindowExample> Of(Type window)
        => Listed.Where(example => example.Window == window).DefaultIfEmpty(new WindowExample(window, []));

    private static void PassChapter()
    {
        foreach (var mission in MissionDictionary.GetParamList().Where(static mission => mission.id < 1011))
        {
            PlayDataManager.Instance.SetMissionPass(mission);
            PlayDataManager.Instance.SetMissionStarInfo(mission, [(0, 1), (1, mission.id % 2), (2, mission.id % 2)]);
        }
    }

    private static WindowExample For<T>(object?[]? arguments = null, Action? given = null, Action<T>? then = null) where T : BaseUI
        => new(typeof(T), arguments ?? [], given, then is null ? null : window => then((T)window));
}
