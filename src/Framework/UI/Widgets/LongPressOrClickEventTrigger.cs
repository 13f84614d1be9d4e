namespace Ferrox;

/// <summary>Reports when its element is held down for a while. A shorter press is reported as a click.</summary>
public sealed class LongPressOrClickEventTrigger : LongPress, IPointerClickListener
{
    public EngineEvent onClick = new();

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!IsTriggered)
            onClick.Invoke();
    }
}
