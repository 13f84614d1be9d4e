namespace Proj_pavik;

/// <summary>Rotates a part of the waiting screen.</summary>
public sealed class LoadingRotate : Component
{
    /// <summary>The speed of the rotation, in degrees per second, counter-clockwise.</summary>
    public float parentRotationSpeed = 50;

    public Transform? Parent;
    public bool state;

    public void SetRotate(bool isWaiting)
    {
        SceneObject.SetActive(isWaiting);
        state = isWaiting;
    }

    // In unscaled time, so that it also turns while a battle is paused.
    protected override void OnFrame()
    {
        if (state)
            Parent?.Rotate(new Vector3(0, 0, parentRotationSpeed * Time.UnscaledDelta));
    }
}
