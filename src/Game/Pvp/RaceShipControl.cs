namespace Proj_pavik;

[StandIn("player versus player")]
public sealed class RaceShipControl : RichControlBase<RaceShipControl>
{
    /// <summary>Counts anew who is where in the race.</summary>
    public void CalPass(bool isOnline) { }

    /// <summary>Begins the next race when it is time.</summary>
    public void CheckNewCanActiveRace() { }
}
