namespace Pavik.Engine;

/// <summary>An open container of <see cref="Gui"/>. Disposing it closes the container, even if the code that fills it has thrown an exception.</summary>
public readonly ref struct GuiScope
{
    private readonly GuiSystem system;

    internal GuiScope(GuiSystem system) => this.system = system;

    public void Dispose() => system.EndContainer();
}
