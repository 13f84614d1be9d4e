namespace Pavik.Engine;

/// <summary>A flat shape that meets others; it never pushes, it only tells.</summary>
public abstract class Collider2D : Component
{
    /// <summary>A trigger's contacts go to the trigger call, those of two solid ones to the solid call.</summary>
    [field: TemplateField]
    public bool IsTrigger { get; set; }

    internal override void EnterWorld() => Runtime.Current.Contacts.Add(this);

    internal override void LeaveWorld() => Runtime.Current.Contacts.Remove(this);
}
