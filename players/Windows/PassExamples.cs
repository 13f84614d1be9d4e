using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class PassExamples : WindowExamples
{
    protected override IEnumerable<WindowExample> All =>
    [
        For<PassCheckUI>(New),
        For<PassCheckUI>(Midway, given: Fly),
        For<PassCheckUI>(Owner, given: BuyAllPasses),
        For<PassCheckUI>(Midway, given: static () => PassCheckControl.I.UnLockAllMission(), then: ShowMissions),
        // Shows medals that fly to the level.
        For<PassCheckUI>(Midway, given: static () => PassCheckControl.I.UnLockAllMission(), then: TakeMissionReward, frames: 35),
        For<PassCheckUI>(New, then: ShowMissions),
        For<PassCheckUI>(New, given: BeginSecondSeason),
        For<BuyMedalUI>(Midway),
        For<BuyExpUI>(Midway, given: Fly),
        For<BuyExpUI>(Owner, given: BuyAllPasses),
        For<PassFundUI>(New),
        For<PassFundUI>(Midway),
        For<PassFundUI>(Owner, given: BuyAllPasses),
    ];

    private static void BeginSecondSeason()
    {
        PlayDataControl.I.SetData("passCheckLoopIndex_1", 2);
        PassCheckControl.I.InitAfterLogin();
    }

    // Takes the rewards of some levels, and leaves others to be taken.
    private static void Fly()
    {
        PassCheckControl.I.AddExp(1010);
        for (var level = 1; level < 10; level++)
            PassCheckControl.I.SetRewardState(level, 1);
    }

    private static void BuyAllPasses()
    {
        Fly();
        PriceButton.Press(PassCheckControl.PaidTrackProductId);
        PriceButton.Press(PassFundControl.GetTrackProductId(PassFundControl.M));
        PriceButton.Press(PassFundControl.GetTrackProductId(PassFundControl.L));
    }

    private static void TakeMissionReward(PassCheckUI window)
    {
        ShowMissions(window);
        window.Cells<MedalMissionItem>("MissionScroll")[0].Get<Button>("Btn_Available").OnSubmit();
    }

    private static void ShowMissions(PassCheckUI window) => window.Get<Toggle>("missionTog").IsOn = true;
}
