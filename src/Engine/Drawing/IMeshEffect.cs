namespace Pavik.Engine;

/// <summary>A component that rewrites its graphic's corners each time the graphic is built.</summary>
public interface IMeshEffect
{
    bool IsRunning { get; }

    void ModifyMesh(UiMesh mesh);
}
