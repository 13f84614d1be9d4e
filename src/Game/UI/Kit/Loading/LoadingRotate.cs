namespace Proj_pavik;

/// <summary>Turns a part of what is shown while the player waits.</summary>
public sealed class LoadingRotate : Component
{
    /// <summary>Degrees a second, against the clock.</summary>
    public float parentRotationSpeed = 50;

    public Transform? Parent;
    public bool state;

    public void SetRotate(bool isWaiting)
    {
        SceneObject.SetActive(isWaiting);
        state = isWaiting;
    }

    // In real time: a paused battle waits, too.
    protected override void OnFrame()
    {
        if (state)
            Parent?.Rotate(new Vector3(0, 0, parentRotationSpeed * Time.UnscaledDelta));
    }
}
