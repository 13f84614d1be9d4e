using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.KnownPlayer;

namespace Pavik.Players;

/// <summary>One step; the gallery shows all of them where they belong, as <c>Guides</c>.</summary>
public sealed class GuideExamples : WindowExamples
{
    protected override IEnumerable<WindowExample> All => [For<GuideUI>(New, [401]) with { Behind = typeof(FightPrepareUI), ArgumentsBehind = [BattleMode.LevelMode] }];
}
