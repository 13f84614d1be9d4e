namespace Proj_pavik;

/// <summary>Turns the planet in the centre until the land of the chosen mission is in front.</summary>
public sealed class PlanetRotView : Component
{
    /// <summary>How fast the planet turns to its goal: it covers about this share of the remaining way per second.</summary>
    public float RotSpeed = 1;

    private Transform? planet;
    private PlanetItem? planetItem;
    private Quaternion[] missionRotations = [];
    private Quaternion targetRotation = Quaternion.Identity;

    /// <summary>Takes over the planet that has come to the centre, without turning it. The planet is null if its chapter has none.</summary>
    public void InitPlanetMission(Chapter chapter, Transform? newPlanet)
    {
        planet = newPlanet;
        planetItem = newPlanet?.GetComponentInParent<PlanetItem>();
        missionRotations = Array.ConvertAll(chapter.Missions, Planet.GetRotationForMission);
        targetRotation = newPlanet?.LocalRotation ?? Quaternion.Identity;
    }

    public void OnSelectMission(int index)
    {
        if (index < 0 || index >= missionRotations.Length)
            return;
        targetRotation = missionRotations[index];
        planetItem?.OnSelectMission(index);
    }

    /// <summary>Shows or hides the light on the chosen land.</summary>
    public void SwitchHUD(bool on) => planetItem?.SwitchHUD(on);

    protected override void OnFrame()
    {
        if (planet.IsAlive() && planet.LocalRotation != targetRotation)
            planet.LocalRotation = Rotations.Lerp(planet.LocalRotation, targetRotation, RotSpeed * Time.Delta);
    }
}
