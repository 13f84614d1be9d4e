namespace Proj_pavik;

/// <summary>Marks the place for messages about the player's power on a page where something is improved, so that they cover nothing important there.</summary>
public sealed class PowerMessagePlace : Component
{
    private Places openPlaces = null!;

    /// <summary>The place on the page that was opened last; null if no open page has one.</summary>
    public static Transform? CurrentTransform => PerGame<Places>.Instance.All.LastOrDefault()?.Transform;

    protected override void OnEnabled()
    {
        openPlaces = PerGame<Places>.Instance;
        openPlaces.All.Add(this);
    }

    protected override void OnDisabled() => openPlaces.All.Remove(this);

    private sealed class Places
    {
        public readonly List<PowerMessagePlace> All = [];
    }
}
