namespace Proj_pavik;

/// <summary>Tells an element of a <see cref="CenterOnChild"/> where it stands.</summary>
public sealed class CenterOnChildMoveListener : Component
{
    /// <summary>Gets the distance from the centre in elements, positive to the right.</summary>
    public Action<float>? UpdateElementLocalTrans { get; set; }

    public void OnScrollView(float value) => UpdateElementLocalTrans?.Invoke(value);
}
