namespace Proj_pavik;

/// <summary>Stands upright over a land, however the planet turns, and sinks behind its edge.</summary>
public sealed class PlanetBeacon : Component
{
    // From how far before the edge it rises, as a share of the way to the middle.
    private const float Rise = 0.35f;

    /// <summary>Of the ground above the middle of the planet.</summary>
    public float Height;

    private Vector3 land;

    /// <param name="missionId">Its land; 0 puts the beacon out.</param>
    public void Show(int missionId)
    {
        SceneObject.SetActive(missionId > 0);
        land = Vector3.Transform(-Vector3.UnitZ, Quaternion.Conjugate(Planet.GetTurn(missionId)));
        Stand();
    }

    protected override void OnLateFrame() => Stand();

    private void Stand()
    {
        var turn = Transform.Parent!.Rotation;
        var place = Vector3.Transform(land, turn);
        Transform.LocalPosition = land * Height;
        Transform.LocalRotation = Quaternion.Conjugate(turn);
        Transform.LocalScale = new Vector3(Math.Clamp(-place.Z / Rise, 0, 1));
    }
}
