/*
 * Lists a single example: GameCollectionTestUI for New, without arguments or preparation.
 */
using Proj_pavik.UI.MainMenu;
using static Pavik.Gallery.KnownPlayer;

namespace Pavik.Gallery;

internal sealed class DevelopmentExamples : WindowExamples
{
    protected override IEnumerable<WindowExample> All => [For<GameCollectionTestUI>(New)];
}
