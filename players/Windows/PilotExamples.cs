/*
 * Supplies sample screens of the pilot windows: the main page, the presentation of a pilot and the
 * details. Given steps set the stock of lesson items and the pilot's level, which decide whether
 * the main page offers a level or a star. Then steps press its upgrade button or switch to another
 * pilot by a message.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class PilotExamples : WindowExamples
{
    private const int WickPilotId = 1;
    private const int IsoldePilotId = 6;
    private const int SolPilotId = 8;
    private const int NotesItemId = 3001;
    private const int ManualItemId = 3002;
    private const int LecturesItemId = 3003;

    /// <summary>
    /// The three examples with LevelUp differ only in their frame count (16, 34 and 104), so they
    /// show one press at three moments.
    /// </summary>
    protected override IEnumerable<WindowExample> All =>
    [
        For<PilotMainUI>(Beginner),
        For<PilotMainUI>(Midway),
        For<PilotMainUI>(Midway, then: static _ => ChoosePilot(IsoldePilotId)),
        For<PilotMainUI>(Midway, given: PrepareLevelUp),
        For<PilotMainUI>(Midway, given: PrepareStarUpgrade),
        For<PilotMainUI>(Midway, then: LevelUp, frames: 16),
        For<PilotMainUI>(Midway, then: LevelUp, frames: 34),
        For<PilotMainUI>(Midway, then: LevelUp, frames: 104),
        For<PilotMainUI>(MaxedOut),
        For<PilotMainUI>(MaxedOut, then: static _ => ChoosePilot(SolPilotId)),
        For<PilotShowUI>(Beginner, [WickPilotId]),
        For<PilotShowUI>(MaxedOut, [SolPilotId, 12, 60]),
        For<PilotInfoUI>(Beginner, [PilotShowConfigDictionary.GetParam(IsoldePilotId)]),
        For<PilotInfoUI>(MaxedOut, [PilotShowConfigDictionary.GetParam(SolPilotId)]),
    ];

    // Gives the player lessons of each kind, because the next level takes some of each.
    private static void PrepareLevelUp()
    {
        // Replaces the sample player's own entry, so the level starts from 55 whatever that player
        // had.
        PilotControl.I.GetAllPilot()[WickPilotId] = new UserPilotData(WickPilotId, star: 12, level: 55);
        PilotControl.I.SetBattlePilot(WickPilotId);
        foreach (var (item, count) in new[] { (NotesItemId, 900), (ManualItemId, 100), (LecturesItemId, 20) })
            UserItemControl.I.OnlyAddItem(item, count);
    }

    // Takes all notes away, so that no level can be paid and the star is the next step.
    private static void PrepareStarUpgrade()
    {
        // The largest int asks for more than any stock holds, so the amount owned need not be
        // known; showLack is off because the shortage is intended.
        UserItemControl.I.ForceUse(ItemWayInfo.Default, [NotesItemId, int.MaxValue], showLack: false);
        // Consume is a flat list of item and count in turn. For example, 3002, 5, 3003, 2 is split
        // into 5 of item 3002 and 2 of item 3003. The pilot must be owned and have a star config,
        // or this throws.
        foreach (var cost in PilotControl.I.GetPilotData(WickPilotId)!.GetPilotStarConfig()!.Consume.Chunk(2))
            UserItemControl.I.OnlyAddItem(cost[0], cost[1]);
    }

    private static void LevelUp(PilotMainUI window)
    {
        // Added while the window is open, directly before the press that spends lessons.
        UserItemControl.I.AddItem(new UserItemData(LecturesItemId, 10), ItemWayInfo.Default);
        window.Get<Button>("Btn_Upgrade").OnSubmit();
    }

    /// <summary>
    /// The message carries the pilot's id, so no window is needed and the callers ignore theirs.
    /// </summary>
    private static void ChoosePilot(int pilot) => MsgDispatcher.SendMessage(MyGlobalEventType.ChangePilot, pilot);
}
