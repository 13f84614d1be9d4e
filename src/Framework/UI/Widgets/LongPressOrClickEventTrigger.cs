namespace Ferrox;

/// <summary>Tells when its element is held down for a while, or else of the click.</summary>
public sealed class LongPressOrClickEventTrigger : LongPress, IPointerClick
{
    public EngineEvent onClick = new();

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!IsTriggered)
            onClick.Invoke();
    }
}
