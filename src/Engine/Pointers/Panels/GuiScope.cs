namespace Pavik.Engine;

/// <summary>A container of <see cref="Gui"/> that lasts until it is disposed, also when what fills it fails.</summary>
public readonly ref struct GuiScope
{
    private readonly GuiSystem system;

    internal GuiScope(GuiSystem system) => this.system = system;

    public void Dispose() => system.EndContainer();
}
