using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Gallery.KnownPlayer;

namespace Pavik.Gallery;

/// <summary>Everything that a flight can meet. Those who collect something meet two players: one who has it, and one who does not.</summary>
internal sealed class ExploreExamples : WindowExamples
{
    private const int Collecting = 14;

    protected override IEnumerable<WindowExample> All
        => from met in ExEventDictionary.GetParamList()
           from player in met.uiType == Collecting ? (KnownPlayer[])[New, Owner] : [Midway]
           select For<ExploreEventUI>(player, [met], frames: 60);
}
