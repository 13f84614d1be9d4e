using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class StarExamples : WindowExamples
{
    protected override IEnumerable<WindowExample> All =>
    [
        For<PassRewardUI>(New, [1]),
        For<PassRewardUI>(Midway, [PlayDataManager.Instance.HasCanGetRwd()]),
        For<PassRewardUI>(Midway, [2]),
        For<PassRewardUI>(Owner, [3]),
        For<SweepRequestUI>(New, [1001]) with { Behind = typeof(PassRewardUI), BackgroundWindowArguments = [1] },
        For<SweepRequestUI>(Midway, [1005]) with { Behind = typeof(PassRewardUI), BackgroundWindowArguments = [1] },
    ];
}
