namespace Proj_pavik.UI.MainMenu;

/// <summary>A cell that only reports when the player taps it.</summary>
public sealed class BaseSlotItem : BaseItem
{
    public Action<BaseSlotItem>? onClick;

    public override void Dispose()
    {
        base.Dispose();
        onClick = null;
    }

    protected override void Awake() => gameObject.AddClick(() => onClick?.Invoke(this));
}
