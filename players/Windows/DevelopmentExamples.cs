/*
 * Lists a single example, the test window for a beginner, without arguments or preparation.
 */
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class DevelopmentExamples : WindowExamples
{
    protected override IEnumerable<WindowExample> All => [For<GameCollectionTestUI>(Beginner)];
}
