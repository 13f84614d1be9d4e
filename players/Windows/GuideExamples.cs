using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

/// <summary>Lists one step of a guide as an example. The gallery shows all guides, on the screens to which they belong, as <c>Guides</c>.</summary>
public sealed class GuideExamples : WindowExamples
{
    protected override IEnumerable<WindowExample> All =>
    [
        For<GuideUI>(Beginner, [401]) with { BackgroundWindow = typeof(FightPrepareUI), BackgroundWindowArguments = [BattleMode.LevelMode] },
    ];
}
