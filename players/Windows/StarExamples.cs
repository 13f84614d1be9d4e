/*
 * Supplies sample screens of the star rewards, and of the sweep request on top of them; the
 * argument from HasCanGetRwd is worked out when the list is built, not when the window opens.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class StarExamples : WindowExamples
{
    protected override IEnumerable<WindowExample> All =>
    [
        For<PassRewardUI>(Beginner, [1]),
        For<PassRewardUI>(Midway, [PlayDataManager.Instance.HasCanGetRwd()]),
        For<PassRewardUI>(Midway, [2]),
        For<PassRewardUI>(MaxedOut, [3]),
        For<SweepRequestUI>(Beginner, [1001]) with { BackgroundWindow = typeof(PassRewardUI), BackgroundWindowArguments = [1] },
        For<SweepRequestUI>(Midway, [1005]) with { BackgroundWindow = typeof(PassRewardUI), BackgroundWindowArguments = [1] },
    ];
}
