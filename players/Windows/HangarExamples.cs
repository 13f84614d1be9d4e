/*
 * Lists examples of the hangar's pages for ships and wingmen, for sample players at different
 * points of progress. A `given` step prepares the home bars or the selected ship, and a `then`
 * step works on the window itself. OpenHomeBars has to run before HideSideButtons, which reaches
 * the bars through the shared SpecialUIManager. The level-up examples use a coroutine that pays
 * for the next level and presses the button, and they differ just in the frame that is shown.
 */
using System.Collections;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class HangarExamples : WindowExamples
{
    private const int KestrelShipId = 50002;
    private const int ThistleShipIndex = 2;
    private const int OldBellWingmanId = 4;
    private const int LastWingmanIndex = 1;

    // The frames that are shown. The button that raises the level is pressed in frame 50.
    private static readonly int[] LevelUpFrames = [54, 75, 110];

    protected override IEnumerable<WindowExample> All =>
    [
        For<ShipCustomUI>(Beginner, given: OpenHomeBars, then: HideSideButtons, frames: 60),
        For<ShipCustomUI>(Beginner, given: static () => PlayerShipControl.I.SetCurSelectShip(ThistleShipIndex), frames: 60),
        For<ShipCustomUI>(Midway, given: OpenHomeBars, then: HideSideButtons, frames: 60),
        .. LevelUpFrames.Select(static frames => For<ShipCustomUI>(Midway, given: OpenHomeBars, then: StartLevelUp, frames: frames)),
        For<ShipCustomUI>(MaxedOut, frames: 60),
        For<WingmanCustomUI>(Beginner, [LastWingmanIndex], frames: 60),
        For<WingmanCustomUI>(Midway, [LastWingmanIndex], given: OpenHomeBars, then: HideSideButtons, frames: 60),
        For<WingmanCustomUI>(MaxedOut, [LastWingmanIndex], frames: 60),
        For<WingmanDetalUI>(Beginner, [STRItemType.PlayerShip, ShipShowDataDictionary.GetParam(KestrelShipId)]),
        For<WingmanDetalUI>(MaxedOut, [STRItemType.WingMan, WingmanDictionary.GetParam(OldBellWingmanId)]),
    ];

    // Opens the bars of the home screen, because the hangar's pages are shown between them.
    internal static void OpenHomeBars()
    {
        var windows = FerroxEntry.GetModule<UIModule>();
        var hud = windows.Show<UserStateUI>()!;
        SpecialUIManager.Instance.Init(windows.Show<HomeMenuUI>()!, hud, view: null);
    }

    /// <summary>
    /// Does nothing while UserStateIns is null. The window goes unused, but the parameter lets the
    /// method serve as a `then` step.
    /// </summary>
    internal static void HideSideButtons(BaseUI window) => SpecialUIManager.Instance.UserStateIns?.SwitchBtnList(false);

    private static void StartLevelUp(HangarUI window) => window.Run(LevelUpOnceOpen(window));

    private static IEnumerator LevelUpOnceOpen(HangarUI window)
    {
        HideSideButtons(window);
        // Adds the price of the selected unit's next level, so that the press below can be paid
        // for.
        UserItemControl.I.AddItem(window.SelectedUnit!.NextLevelPrice, ItemWayInfo.Default);
        // Waits 50 frames, so the moments in LevelUpFrames fall 4, 25 and 60 frames after the
        // press. A longer wait needs later frames there.
        for (var i = 0; i < 50; i++)
            yield return null;
        window.Get<Button>("btnUpLevel").Clicked.Invoke();
    }
}
