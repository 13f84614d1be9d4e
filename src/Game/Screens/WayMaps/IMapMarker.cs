namespace Proj_pavik;

/// <summary>A level or voyage on a map, which the player can tap.</summary>
public interface IMapMarker
{
    /// <param name="current">The id of the level or voyage that the player has reached.</param>
    void Show(int id, int current, Camera camera);

    void SetActive(bool isShown);

    /// <summary>Makes the marker appear with an effect.</summary>
    void StartShowEffect(int current);
}
