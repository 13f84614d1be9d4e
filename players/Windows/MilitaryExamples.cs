/*
 * Lists examples of the military rank, its promotion and the preview of the ranks.
 * ReachLookoutRank brings the player to the point of an upgrade, and UpgradeRank then presses the
 * button in the open window. Three examples share these two steps and stop at frames 15, 48 and 90
 * of the same animation.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class MilitaryExamples : WindowExamples
{
    private const int ShortLogItemId = 1071;
    private const int SecondLookoutLevel = 7;
    private const int FirstAdmiralLevel = 26;

    protected override IEnumerable<WindowExample> All =>
    [
        For<MilitaryRankUI>(Beginner),
        For<MilitaryRankUI>(Midway, given: static () => UserItemControl.I.OnlyAddItem(ShortLogItemId, 12)),
        For<MilitaryRankUI>(MaxedOut),
        // Three moments: a star flies to its place, lands and glows.
        For<MilitaryRankUI>(Midway, given: ReachLookoutRank, then: UpgradeRank, frames: 15),
        For<MilitaryRankUI>(Midway, given: ReachLookoutRank, then: UpgradeRank, frames: 48),
        For<MilitaryRankUI>(Midway, given: ReachLookoutRank, then: UpgradeRank, frames: 90),
        For<MilitaryPromoteRankUI>(Midway, given: static () => PlayDataControl.I.SetData("MiLevel", FirstAdmiralLevel)),
        For<MilitaryRankPreviewUI>(Beginner),
        For<MilitaryRankPreviewUI>(Midway),
        For<MilitaryRankPreviewUI>(MaxedOut),
    ];

    private static void ReachLookoutRank()
    {
        // The level is written before the experience is read, so that the amount added belongs to
        // the rank just set. That amount is the rank's own Exp, on top of what the player has.
        PlayDataControl.I.SetData("MiLevel", SecondLookoutLevel);
        MilitaryControl.I.AddExp(MilitaryControl.I.GetCurrentMilitary()!.Exp);
    }

    private static void UpgradeRank(MilitaryRankUI window) => window.Get<Button>("Btn_Upgrade").OnSubmit();
}
