namespace Ferrox;

/// <summary>Tells when its element is held down for a while.</summary>
public sealed class LongPressEventTrigger : LongPress
{
    /// <summary>Ends a press that has not told anybody yet.</summary>
    public void CancelPress() => IsPointerDown &= IsTriggered;
}
