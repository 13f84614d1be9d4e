namespace Proj_pavik;

/// <summary>The endless lane: lamps that lead into the dark, and the player's ship between those that burn and the next. The lane's window says when it is seen.</summary>
public sealed class MapController : WayMap<MapItem>
{
    public LaneShip Ship = null!;

    protected override string SwitchEvent => MyGlobalEventType.SwitchEndlessMode;

    protected override string MarkerTemplate => "Item/mapItem";

    protected override int Ahead => 15;

    protected override float RevealDelay => 0.3f;

    protected override float RevealInterval => 0.2f;

    protected override IEnumerable<(int Id, float[] Place)> ReadPlaces() => EndlessMapPosDictionary.GetParamList().Select(static row => (row.id, row.posArr));

    protected override bool IsKnown(int id) => EndlessLevelDictionary.Contain(id);

    // With the current level it is to be seen, and without it to go.
    protected override (bool IsShown, int Current) ReadSwitch(object?[]? args) => args is [int level, ..] ? (true, level) : (false, Current);

    protected override void OnPlaced() => Ship.Fly(FindMarker(Current - 1)?.Transform.LocalPosition, FindMarker(Current)?.Transform.LocalPosition, mapCamera.Camera);
}
