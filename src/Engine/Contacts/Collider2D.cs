namespace Pavik.Engine;

/// <summary>A flat shape that meets others; it never pushes, it only tells.</summary>
public abstract class Collider2D : Component
{
    /// <summary>A trigger's contacts go to the trigger call, those of two solid ones to the solid call.</summary>
    [field: TemplateField]
    public bool IsTrigger { get; set; }

    /// <summary>Whether a point of the world's x and y lies in the shape as it stands now.</summary>
    public virtual bool ContainsPoint(Vector2 worldPoint) => false;

    internal override void EnterWorld() => Runtime.Current.Contacts.Add(this);

    internal override void LeaveWorld() => Runtime.Current.Contacts.Remove(this);
}
