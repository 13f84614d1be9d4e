namespace Proj_pavik;

/// <summary>Shows some pilots side by side, with the one of the highest level in the middle.</summary>
public sealed class TopPilotsView : Component
{
    /// <summary>The drawings of the pilots, from the middle outwards.</summary>
    public LargeDrawing[] PilotDrawings = [];

    protected override void OnStarted()
    {
        var crew = PilotShowConfigDictionary.GetParamList().OrderByDescending(static pilot => PilotControl.I.GetPilotData(pilot.id)?.Level ?? 0);
        foreach (var (place, pilot) in PilotDrawings.Zip(crew))
            place.Show(pilot, PilotControl.I.CheckOwnPilot(pilot.id));
    }
}
