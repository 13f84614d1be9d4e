namespace Proj_pavik.UI.MainMenu;

/// <summary>What panels of several kinds show of an event.</summary>
public abstract class IEventElementBase : Component
{
    public virtual void InitEvent(ExEvent row) { }
}
