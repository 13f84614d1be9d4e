namespace Pavik.Engine;

/// <summary>Loads a scene: reads it in the background, and then opens it in place of the others or beside them.</summary>
public sealed class SceneLoad : IOperation
{
    // The value of Progress when the scene has been read and only its objects must still be made.
    private const float ProgressAfterReading = 0.9f;

    private readonly bool isAdditive;
    private SceneTemplate? template;

    internal SceneLoad(string name, bool isAdditive)
    {
        Name = name;
        this.isAdditive = isAdditive;
    }

    public string Name { get; }

    /// <summary>Whether the scene may open as soon as it has been read; otherwise it waits at 0.9 of its progress.</summary>
    public bool AllowsActivation
    {
        get;
        set
        {
            field = value;
            if (value && template is not null)
                Runtime.Current.MainThread.Post(ActivateIfAllowed);
        }
    } = true;

    /// <summary>The progress, from 0 to 1.</summary>
    public float Progress { get; private set; }

    /// <summary>True when the scene was opened or could not be read; in the second case, there is no <see cref="Scene"/>.</summary>
    public bool IsDone { get; private set; }

    public Scene? Scene { get; private set; }

    /// <summary>Called on the main thread once the scene was read; with null if it could not be read.</summary>
    internal void OnTemplateRead(SceneTemplate? read)
    {
        template = read;
        Progress = ProgressAfterReading;
        if (read is null)
            Finish();
        else if (AllowsActivation)
            ActivateIfAllowed();
    }

    private void ActivateIfAllowed()
    {
        if (template is null || !AllowsActivation)
            return;
        Scene = template.Open(isAdditive);
        template = null;
        Finish();
    }

    private void Finish()
    {
        Progress = 1;
        IsDone = true;
    }
}
