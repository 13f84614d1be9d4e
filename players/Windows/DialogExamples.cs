/*
 * Lists short messages and dialogs. MessageUI gets no arguments here, so each of its examples
 * calls a method on the open window to make one kind of message appear. UniversalTipUI is the
 * opposite: its texts and button actions all come from its arguments.
 */
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class DialogExamples : WindowExamples
{
    /// <summary>
    /// An action that does nothing and a null action are different cases for UniversalTipUI, so the
    /// empty delegates shouldn't be simplified to null.
    /// </summary>
    protected override IEnumerable<WindowExample> All =>
    [
        For<MessageUI>(Beginner, then: static window => window.ShowMoveMessage1("+250 ★", 0, 3)),
        For<MessageUI>(Beginner, then: static window => window.ShowWaitingPage(true, 10, null)),
        For<MessageUI>(Midway, then: static window => window.ShowMoveMessage2(1200, 1256)),
        For<MessageUI>(Midway, then: static window => window.ShowStarPower()),
        For<MessageUI>(Midway, then: static window => window.ShowTaozhuang()),
        For<PlayTipUI>(Beginner),
        For<QuitTipsUI>(Beginner),
        For<UniversalTipUI>(Beginner, ["ExitTip", "QuitTips_Leave", static () => { }, "QuitTips_Stay", false, null]),
        For<UniversalTipUI>(Beginner, ["ExPlanetUnlockTips4", "quxiao", null, "Confirm", true, null]),
        For<UniversalTipUI>(Beginner, ["EquipTip2", "EquipDecompose_Confirm", static () => { }, "EquipGrowth_Keep", false, null]),
        For<UniversalTipUI>(Beginner, ["ExitTip", "Confirm", null]),
    ];
}
