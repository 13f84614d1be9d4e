namespace Proj_pavik;

/// <summary>What stands on a way and can be pressed.</summary>
public interface IWayMarker
{
    /// <param name="current">Where the player has come to.</param>
    void Show(int id, int current, Camera camera);

    void SetActive(bool isShown);

    /// <summary>It comes into sight.</summary>
    void StartShowEffect(int current);
}
