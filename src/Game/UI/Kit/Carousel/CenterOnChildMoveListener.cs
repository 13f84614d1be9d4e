namespace Proj_pavik;

/// <summary>Tells an element of a <see cref="CenterOnChild"/> how far it is from the centre.</summary>
public sealed class CenterOnChildMoveListener : Component
{
    /// <summary>Called with the distance from the centre: 1 is the distance between two elements, and positive numbers are to the right.</summary>
    public Action<float>? UpdateElementLocalTrans { get; set; }

    public void OnScrollView(float value) => UpdateElementLocalTrans?.Invoke(value);
}
