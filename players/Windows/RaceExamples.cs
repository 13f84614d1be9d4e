/*
 * Supplies sample screens of the ship race, its settlement and the player's state page.
 * AddRacePoints feeds the race through the same message for each mission, and EndRace builds on it
 * to reach a race whose reward is taken. The settlement examples store the reward beforehand,
 * while the window gets just the place.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class RaceExamples : WindowExamples
{
    /// <summary>
    /// Shared by the race examples that must wait for their content to appear; the one after
    /// EndRace does without it.
    /// </summary>
    private const int FramesUntilVisible = 150;

    /// <summary>
    /// In the settlement examples the place is given twice, as window argument and to
    /// AddRaceReward. Both numbers must agree, or the window shows one place with the reward of
    /// another.
    /// </summary>
    protected override IEnumerable<WindowExample> All =>
    [
        For<RaceShipUI>(Midway, given: static () => AddRacePoints(newMissions: 0), frames: FramesUntilVisible),
        For<RaceShipUI>(Midway, given: static () => AddRacePoints(newMissions: 0, knownMissions: 1), frames: FramesUntilVisible),
        For<RaceShipUI>(Midway, given: static () => AddRacePoints(newMissions: 7), frames: FramesUntilVisible),
        For<RaceShipUI>(MaxedOut, given: static () => AddRacePoints(newMissions: 7), frames: FramesUntilVisible),
        For<RaceShipUI>(MaxedOut, given: EndRace),
        For<UserStateUI>(Beginner),
        For<UserStateUI>(Midway, given: static () => AddRacePoints(newMissions: 7)),
        For<UserStateUI>(MaxedOut, then: static window => OpenGroup(window, "CommenEnterItem")),
        For<UserStateUI>(Midway, given: static () => AddRacePoints(newMissions: 7), then: static window => OpenGroup(window, "btn_vipEnterItem")),
        For<UserStateUI>(MaxedOut, then: static window => OpenGroup(window, "btn_libaoItem")),
        For<UserStateUI>(MaxedOut, then: static window => OpenGroup(window, "ActiveBaseItem")),
        For<ShipRaceSettleUI>(Midway, [1], static () => AddRaceReward(1), frames: FramesUntilVisible),
        For<ShipRaceSettleUI>(Midway, [4], static () => AddRaceReward(4), frames: FramesUntilVisible),
    ];

    private static void OpenGroup(BaseUI window, string group) => window.Get<CommenEnterItem>(group).btn_activeEnter.Clicked.Invoke();

    private static void AddRacePoints(int newMissions, int knownMissions = 0)
    {
        // The race is checked before points are sent, so that there can be an active race to
        // receive them.
        RaceShipControl.I.CheckNewCanActiveRace();
        // New missions come first with 10 points each, then known ones with 3. Seven new missions
        // send 70 points in seven messages; none new and one known send a single 3.
        for (var i = 0; i < newMissions + knownMissions; i++)
            MsgDispatcher.SendMessage(MyGlobalEventType.AddRacePlayPoint, i < newMissions ? 10 : 3);
    }

    private static void EndRace()
    {
        // Ten new missions bring 100 points, and the check after them lets the control take notice
        // before the reward is claimed.
        AddRacePoints(newMissions: 10);
        RaceShipControl.I.CheckNewCanActiveRace();
        // Claims with the rank of the first entry in the bot list, which therefore must not be
        // empty.
        RaceShipControl.I.GetReward(RaceShipControl.I.GetBotInfo()[0].Rank);
        // Clears away whatever windows the claim has opened, so that the example's own window
        // stands alone.
        FerroxEntry.GetModule<UIModule>().CloseAllNow();
    }

    private static void AddRaceReward(int place)
        => TempDataManager.Instance.AddTempPackages(ItemDropHelper.TwoValue2Item(ShipRaceDictionary.GetParam(1)!.GetReward(place)), keepPending: false);
}
