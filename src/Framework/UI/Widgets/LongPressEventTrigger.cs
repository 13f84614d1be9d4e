namespace Ferrox;

/// <summary>Reports when its element is held down for a while.</summary>
public sealed class LongPressEventTrigger : LongPress
{
    /// <summary>Cancels a press that was not reported yet.</summary>
    public void CancelPress() => IsPointerDown &= IsTriggered;
}
