namespace Proj_pavik.UI.MainMenu;

/// <summary>The base of parts that show something of an event, and that several kinds of panels can contain.</summary>
public abstract class IEventElementBase : Component
{
    public virtual void InitEvent(ExEvent row) { }
}
