namespace Pavik.Engine;

/// <summary>The running components of one kind of motion. If one throws an exception, this is logged and the others go on.</summary>
internal sealed class AnimatedComponentList
{
    private readonly FrameCallList components = new(static (component, slot) => ((IAnimated)component).ListIndex = slot);

    public void Add(Component component) => components.Add(component);

    public void Remove(IAnimated component) => components.RemoveAt(component.ListIndex);

    public void RunFrame()
    {
        components.BeginPass();
        components.Run(static component => ((IAnimated)component).RunFrame(Runtime.Current.Clock));
    }
}
