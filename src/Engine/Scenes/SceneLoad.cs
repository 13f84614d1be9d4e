namespace Pavik.Engine;

/// <summary>A scene on its way in: read in the background, then put in place of the others or beside them.</summary>
public sealed class SceneLoad : IOperation
{
    // What is left when everything is read and only the objects are to be made.
    private const float ReadShare = 0.9f;

    private readonly bool isAdditive;
    private SceneTemplate? template;

    internal SceneLoad(string name, bool isAdditive)
    {
        Name = name;
        this.isAdditive = isAdditive;
    }

    public string Name { get; }

    /// <summary>Until this is on, a scene that is read waits at 0.9 of its progress.</summary>
    public bool AllowsActivation
    {
        get;
        set
        {
            field = value;
            if (value && template is not null)
                Runtime.Current.MainThread.Post(Activate);
        }
    } = true;

    /// <summary>From 0 to 1.</summary>
    public float Progress { get; private set; }

    /// <summary>Also when the scene could not be read; there is no <see cref="Scene"/> then.</summary>
    public bool IsDone { get; private set; }

    public Scene? Scene { get; private set; }

    /// <summary>Called on the main thread once the scene was read, or with none.</summary>
    internal void Finish(SceneTemplate? read)
    {
        template = read;
        Progress = ReadShare;
        if (read is null)
            End();
        else if (AllowsActivation)
            Activate();
    }

    private void Activate()
    {
        if (template is null || !AllowsActivation)
            return;
        Scene = template.Open(isAdditive);
        template = null;
        End();
    }

    private void End()
    {
        Progress = 1;
        IsDone = true;
    }
}
