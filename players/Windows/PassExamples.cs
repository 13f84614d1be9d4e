/*
 * Supplies sample screens of the pass window and of the windows that sell medals, experience and
 * funds. Given steps write progress or purchases into the game's controls. Then steps work the
 * open window through its own toggles and buttons. The steps build on each other: BuyAllPasses
 * starts from ClaimFirstLevels, and TakeMissionReward starts from ShowMissions.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class PassExamples : WindowExamples
{
    protected override IEnumerable<WindowExample> All =>
    [
        For<PassCheckUI>(Beginner),
        For<PassCheckUI>(Midway, given: ClaimFirstLevels),
        For<PassCheckUI>(MaxedOut, given: BuyAllPasses),
        For<PassCheckUI>(Midway, given: static () => PassCheckControl.I.UnLockAllMission(), then: ShowMissions),
        // Shows medals that fly to the level.
        For<PassCheckUI>(Midway, given: static () => PassCheckControl.I.UnLockAllMission(), then: TakeMissionReward, frames: 35),
        For<PassCheckUI>(Beginner, then: ShowMissions),
        For<PassCheckUI>(Beginner, given: BeginSecondSeason),
        For<BuyMedalUI>(Midway),
        For<BuyExpUI>(Midway, given: ClaimFirstLevels),
        For<BuyExpUI>(MaxedOut, given: BuyAllPasses),
        For<PassFundUI>(Beginner),
        For<PassFundUI>(Midway),
        For<PassFundUI>(MaxedOut, given: BuyAllPasses),
    ];

    private static void BeginSecondSeason()
    {
        // The index is stored first, so that the initialisation after it can already find the
        // second season.
        PlayDataControl.I.SetData("passCheckLoopIndex_1", 2);
        PassCheckControl.I.InitAfterLogin();
    }

    // Takes the rewards of some levels, and leaves others to be taken.
    private static void ClaimFirstLevels()
    {
        // Experience comes before the claims, so that the claimed levels belong to a player who
        // has earned some.
        PassCheckControl.I.AddExp(1010);
        // Marks levels 1 to 9; level 10 and later keep their state.
        for (var level = 1; level < 10; level++)
            PassCheckControl.I.SetRewardState(level, 1);
    }

    private static void BuyAllPasses()
    {
        ClaimFirstLevels();
        // Each purchase goes through the press of a temporary button, not straight to the product
        // control.
        PurchaseSimulator.Buy(PassCheckControl.PaidTrackProductId);
        PurchaseSimulator.Buy(PassFundControl.GetTrackProductId(PassFundControl.MediumTrack));
        PurchaseSimulator.Buy(PassFundControl.GetTrackProductId(PassFundControl.LargeTrack));
    }

    private static void TakeMissionReward(PassCheckUI window)
    {
        // The mission page is switched on before its scroll list is searched. Index 0 needs at
        // least one mission in that list.
        ShowMissions(window);
        window.Cells<MedalMissionItem>("MissionScroll")[0].Get<Button>("Btn_Available").OnSubmit();
    }

    private static void ShowMissions(PassCheckUI window) => window.Get<Toggle>("missionTog").IsOn = true;
}
