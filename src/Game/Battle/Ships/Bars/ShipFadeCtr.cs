namespace Proj_pavik;

/// <summary>Lets a ship appear out of nothing.</summary>
public sealed class ShipFadeCtr : Component
{
    /// <summary>Begins to appear by itself.</summary>
    public bool AutoToShow;

    public float endShowTime;

    public void SetFadeShow(float seconds) { }

    /// <summary>Makes the ship fully visible.</summary>
    public void ResetFade() { }
}
