using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class PilotExamples : WindowExamples
{
    private const int Wick = 1;
    private const int Isolde = 6;
    private const int Sol = 8;
    private const int Notes = 3001;
    private const int Manual = 3002;
    private const int Lectures = 3003;

    protected override IEnumerable<WindowExample> All =>
    [
        For<PilotMainUI>(New),
        For<PilotMainUI>(Midway),
        For<PilotMainUI>(Midway, then: static _ => Choose(Isolde)),
        For<PilotMainUI>(Midway, given: GatherLessons),
        For<PilotMainUI>(Midway, given: EarnStar),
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

    // Gives the player lessons of each kind, because the next level takes some of each.
    private static void GatherLessons()
    {
        PilotControl.I.GetAllPilot()[Wick] = new UserPilotData(Wick, star: 12, level: 55);
        PilotControl.I.SetBattlePilot(Wick);
        foreach (var (item, count) in new[] { (Notes, 900), (Manual, 100), (Lectures, 20) })
            UserItemControl.I.OnlyAddItem(item, count);
    }

    // Takes all notes away, so that no level can be paid and the star is the next step.
    private static void EarnStar()
    {
        UserItemControl.I.ForceUse(ItemWayInfo.Default, [Notes, int.MaxValue], showLack: false);
        foreach (var cost in PilotControl.I.GetPilotData(Wick)!.GetPilotStarConfig()!.Consume.Chunk(2))
            UserItemControl.I.OnlyAddItem(cost[0], cost[1]);
    }

    private static void LevelUp(PilotMainUI window)
    {
        UserItemControl.I.AddItem(new UserItemData(Lectures, 10), ItemWayInfo.Default);
        window.Get<Button>("Btn_Upgrade").OnSubmit();
    }

    private static void Choose(int pilot) => MsgDispatcher.SendMessage(MyGlobalEventType.ChangePilot, pilot);
}
