namespace Proj_pavik;

/// <summary>Some of the crew side by side, whoever has grown most in the middle.</summary>
public sealed class CrewTogether : Component
{
    /// <summary>From the middle outwards.</summary>
    public LargeDrawing[] Places = [];

    protected override void OnStarted()
    {
        var crew = PilotShowConfigDictionary.GetParamList().OrderByDescending(static pilot => PilotControl.I.GetPilotData(pilot.id)?.Level ?? 0);
        foreach (var (place, pilot) in Places.Zip(crew))
            place.Show(pilot, PilotControl.I.CheckOwnPilot(pilot.id));
    }
}
