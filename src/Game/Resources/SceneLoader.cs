using System.Collections;

namespace Ferrox.Resources;

/// <summary>Loads a scene, anew each time it is asked for.</summary>
internal sealed class SceneLoader(string path) : ResLoader
{
    private ResourcesModule.LoadProgressHandler? progressHandlers;

    /// <summary>The latest request decides whether the scene joins the open ones or replaces them.</summary>
    public bool IsAdditive { get; set; }

    public void Report(ResourcesModule.LoadProgressHandler? handler) => progressHandlers += handler;

    internal override void Start() => UpdateManager.Instance.StartRoutine(Load(Runtime.Current.Scenes.LoadAsync(path, IsAdditive)));

    internal override void Forget()
    {
        base.Forget();
        progressHandlers = null;
    }

    private IEnumerator Load(SceneLoad load)
    {
        while (!load.IsDone)
        {
            yield return Wait.EndOfFrame;
            progressHandlers?.Invoke(load.Progress);
        }

        progressHandlers = null;
        Log.Info("当前场景 " + Runtime.Current.Scenes.Active.Name);
        Complete(null);
    }
}
