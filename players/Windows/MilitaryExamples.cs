using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.KnownPlayer;

namespace Pavik.Players;

public sealed class MilitaryExamples : WindowExamples
{
    private const int ShortLog = 1071;
    private const int SecondOfLookout = 7;
    private const int FirstOfAdmiral = 26;

    protected override IEnumerable<WindowExample> All =>
    [
        For<MilitaryRankUI>(New),
        For<MilitaryRankUI>(Midway, given: static () => UserItemControl.I.OnlyAddItem(ShortLog, 12)),
        For<MilitaryRankUI>(Owner),
        // Three moments: a star flies to its place, lands and glows.
        For<MilitaryRankUI>(Midway, given: BeLookout, then: Rise, frames: 15),
        For<MilitaryRankUI>(Midway, given: BeLookout, then: Rise, frames: 48),
        For<MilitaryRankUI>(Midway, given: BeLookout, then: Rise, frames: 90),
        For<MilitaryPromoteRankUI>(Midway, given: static () => PlayDataControl.I.SetData("MiLevel", FirstOfAdmiral)),
        For<MilitaryRankPreviewUI>(New),
        For<MilitaryRankPreviewUI>(Midway),
        For<MilitaryRankPreviewUI>(Owner),
    ];

    private static void BeLookout()
    {
        PlayDataControl.I.SetData("MiLevel", SecondOfLookout);
        MilitaryControl.I.AddExp(MilitaryControl.I.GetCurrentMilitary()!.Exp);
    }

    private static void Rise(MilitaryRankUI window) => window.Get<Button>("Btn_Upgrade").OnSubmit();
}
