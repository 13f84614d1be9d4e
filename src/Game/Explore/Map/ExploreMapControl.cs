using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace ExploreSystem.Map;

/// <summary>The map to explore.</summary>
public sealed class ExploreMapControl
{
    /// <summary>The events that refresh a map or lead elsewhere, whose places no other takes.</summary>
    public List<int> SpecialEventId { get; } = [1, 2, 3];

    /// <summary>Where the player stands; none as long as there is no map of points.</summary>
    public MapPoint? CurrentPoint { get; set; }

    public void SetCurrentState(PointState state)
    {
        if (CurrentPoint is { } point)
            point.state = state;
    }

    /// <summary>Brings the explore window up to date, if it is open.</summary>
    public void RefreshMap() => FerroxEntry.GetModule<UIModule>().GetUI<ExploreUI>()?.RefreshUI();

    /// <summary>One of the list, which must not be empty.</summary>
    public T GetRandom<T>(IReadOnlyList<T> list) => RandomHelper.Random(list);
}
