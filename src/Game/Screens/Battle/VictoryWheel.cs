namespace Proj_pavik;

/// <summary>A pointer that goes to and fro over factors for the rewards, until it is stopped.</summary>
[StandIn("advertisements")]
public sealed class VictoryWheel : Component
{
    public void StartWork(Action<float> onValueChanged) => SceneObject.SetActive(false);

    public void StopWork() { }

    /// <summary>Stops the pointer, and tells where.</summary>
    public float GetRWconunt() => 1;
}
