using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Gallery.KnownPlayer;

namespace Pavik.Gallery;

/// <summary>One step; <see cref="GuideExhibit"/> shows all of them where they belong.</summary>
internal sealed class GuideExamples : WindowExamples
{
    protected override IEnumerable<WindowExample> All => [For<GuideUI>(New, [401]) with { Behind = typeof(FightPrepareUI), ArgumentsBehind = [BattleMode.LevelMode] }];
}
