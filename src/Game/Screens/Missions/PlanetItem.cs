using System.Collections;

namespace Proj_pavik;

/// <summary>A place in the row of <see cref="SelectPlanetUI"/>, with its planet. It lights the land of the chosen mission.</summary>
public sealed class PlanetItem : Component
{
    private const int LandCount = 10;
    private const int FirstEffectId = 3001;
    private const int UnchangedSortingOrder = -9999;
    private const float LightDelaySeconds = 0.7f;
    private const float MaxVisibleOffset = 2;

    // How many degrees a planet rolls while it moves to the next place.
    private const float RollDegrees = 100;

    /// <summary>The parent of the planet, which rolls when the row moves.</summary>
    public Transform Axis = null!;

    private readonly MeshRenderer?[] areas = new MeshRenderer?[LandCount];
    private CenterOnChildMoveListener listener = null!;
    private int selectedArea = 1;
    private Routine? lightRoutine;

    public void Init(Planet planet)
    {
        listener = GetComponent<CenterOnChildMoveListener>()!;
        listener.UpdateElementLocalTrans = UpdateElementLocalTrans;
        for (var place = 0; place < LandCount; place++)
        {
            if (planet.FindLand(place) is not { } land)
                continue;
            areas[place] = land;
            land.SceneObject.SetActive(false);
            FerroxEntry.GetModule<EffectModule>().CreateEffect<BaseEffect>(
                FirstEffectId + place, Vector3.Zero, Vector3.Zero, Vector3.Zero, 0, land.Transform, sortingLayerId: 0, UnchangedSortingOrder);
        }
    }

    /// <param name="offset">How many places the planet is away from the centre.</param>
    public void UpdateElementLocalTrans(float offset)
    {
        SceneObject.SetActive(MathF.Abs(offset) < MaxVisibleOffset);
        Axis.LocalRotation = Rotations.FromEuler(0, -offset * RollDegrees, 0);
    }

    /// <summary>Lights the land of a mission: an effect plays at once, and the light itself follows a little later.</summary>
    /// <param name="index">The place of the mission on the planet, from 0 on.</param>
    public void OnSelectMission(int index)
    {
        lightRoutine?.Stop();
        SwitchHUD(false);
        selectedArea = index;
        if (GetSelectedArea() is not { } area)
            return;
        area.Enabled = false;
        area.SceneObject.SetActive(true);
        lightRoutine = IsRunning ? StartRoutine(LightUpAfterDelay(area)) : null;
    }

    /// <summary>Shows or hides the light on the chosen land.</summary>
    public void SwitchHUD(bool on) => GetSelectedArea()?.SceneObject.SetActive(on);

    // Switches the light of the chosen land on. It is still off if the land was chosen just before the planets were hidden, or since then.
    protected override void OnEnabled() => GetSelectedArea()?.Enabled = true;

    private static IEnumerator LightUpAfterDelay(MeshRenderer area)
    {
        yield return Wait.Seconds(LightDelaySeconds);
        area.Enabled = true;
    }

    private MeshRenderer? GetSelectedArea() => selectedArea >= 0 && selectedArea < LandCount ? areas[selectedArea] : null;
}
