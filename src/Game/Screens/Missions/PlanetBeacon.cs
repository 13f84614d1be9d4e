namespace Proj_pavik;

/// <summary>
/// A beacon over the land of a mission.
/// It stays upright while the planet turns, and shrinks before the land disappears behind the planet's edge.
/// </summary>
public sealed class PlanetBeacon : Component
{
    // How far from the edge of the planet its land must be for the beacon to have its full size: 0 is the edge, and 1 the front.
    private const float FullSizeDistance = 0.35f;

    /// <summary>The distance between the ground and the centre of the planet.</summary>
    public float GroundRadius;

    private Vector3 landDirection;

    /// <param name="missionId">The mission whose land gets the beacon, or 0 to hide the beacon.</param>
    public void Show(int missionId)
    {
        SceneObject.SetActive(missionId > 0);
        landDirection = Vector3.Transform(-Vector3.UnitZ, Quaternion.Conjugate(Planet.GetRotationForMission(missionId)));
        UpdateTransform();
    }

    protected override void OnLateFrame() => UpdateTransform();

    private void UpdateTransform()
    {
        var turn = Transform.Parent!.Rotation;
        var place = Vector3.Transform(landDirection, turn);
        Transform.LocalPosition = landDirection * GroundRadius;
        Transform.LocalRotation = Quaternion.Conjugate(turn);
        Transform.LocalScale = new Vector3(Math.Clamp(-place.Z / FullSizeDistance, 0, 1));
    }
}
