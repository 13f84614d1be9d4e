namespace Proj_pavik;

/// <summary>The map of the endless lane: a lamp for each level, and the player's ship on its way to the next one. An event shows and hides the map.</summary>
public sealed class MapController : PathMap<MapItem>
{
    public LaneShip Ship = null!;

    protected override string VisibilityEventName => MyGlobalEventType.SwitchEndlessMode;

    protected override string MarkerTemplatePath => "Item/mapItem";

    protected override int MarkerCountAhead => 15;

    protected override float RevealDelaySeconds => 0.3f;

    protected override float RevealIntervalSeconds => 0.2f;

    protected override IEnumerable<(int Id, float[] Place)> GetMarkerPositions()
        => EndlessMapPosDictionary.GetParamList().Select(static row => (row.id, row.posArr));

    protected override bool IdExists(int id) => EndlessLevelDictionary.Contain(id);

    // The event shows the map if it carries the current level, and hides it if it carries nothing.
    protected override (bool IsShown, int Current) ParseVisibilityEvent(object?[]? args) => args is [int level, ..] ? (true, level) : (false, CurrentId);

    protected override void OnMarkersPlaced()
    {
        var from = FindMarker(CurrentId - 1)?.Transform.LocalPosition;
        var to = FindMarker(CurrentId)?.Transform.LocalPosition;
        Ship.Fly(from, to, mapCamera.Camera);
    }
}
