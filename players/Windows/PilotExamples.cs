using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.KnownPlayer;

namespace Pavik.Players;

public sealed class PilotExamples : WindowExamples
{
    private const int Wick = 1;
    private const int Isolde = 6;
    private const int Sol = 8;
    private const int Lectures = 3003;

    protected override IEnumerable<WindowExample> All =>
    [
        For<PilotMainUI>(New),
        For<PilotMainUI>(Midway),
        For<PilotMainUI>(Midway, then: static _ => Choose(Isolde)),
        For<PilotMainUI>(Midway, then: LevelUp, frames: 16),
        For<PilotMainUI>(Midway, then: LevelUp, frames: 34),
        For<PilotMainUI>(Midway, then: LevelUp, frames: 104),
        For<PilotMainUI>(Owner),
        For<PilotMainUI>(Owner, then: static _ => Choose(Sol)),
        For<PilotShowUI>(New, [Wick]),
        For<PilotShowUI>(Owner, [Sol, 12, 60]),
        For<PilotInfoUI>(New, [PilotShowConfigDictionary.GetParam(Isolde)]),
        For<PilotInfoUI>(Owner, [PilotShowConfigDictionary.GetParam(Sol)]),
    ];

    private static void LevelUp(PilotMainUI window)
    {
        UserItemControl.I.AddItem(new UserItemData(Lectures, 10), ItemWayInfo.Default);
        window.Get<Button>("Btn_Upgrade").OnSubmit();
    }

    private static void Choose(int pilot) => MsgDispatcher.SendMessage(MyGlobalEventType.ChangePilot, pilot);
}
