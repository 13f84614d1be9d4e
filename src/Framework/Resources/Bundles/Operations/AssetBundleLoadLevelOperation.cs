using System.Collections;
using System.Globalization;

namespace AssetBundles;

/// <summary>Opens the scene that a bundle holds.</summary>
public sealed class AssetBundleLoadLevelOperation : AssetBundleLoadOperation
{
    private readonly string levelName;
    private readonly bool isAdditive;
    private SceneLoad? sceneLoad;

    internal AssetBundleLoadLevelOperation(string bundleName, string levelName, bool isAdditive) : base(bundleName)
    {
        this.levelName = levelName;
        this.isAdditive = isAdditive;
    }

    public override float Progress => sceneLoad?.Progress ?? 0;

    /// <summary>Whether the scene has been opened.</summary>
    public bool IsSceneOpen => sceneLoad?.Scene is not null;

    protected override bool IsFinished => sceneLoad!.IsDone;

    /// <summary>A routine that waits until the operation is done, and reports its progress in each frame. It logs that the scene is open.</summary>
    public IEnumerator WaitAndReportProgress(Action<float>? progress)
    {
        var start = Time.RealSeconds;
        while (!IsDone && Progress < 1)
        {
            yield return Wait.EndOfFrame;
            progress?.Invoke(Progress);
        }

        if (!IsSceneOpen)
        {
            if (sceneLoad is not null)
                CloseCorruptBundle();
            yield break;
        }

        progress?.Invoke(1);
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"Finished loading scene {levelName} in {Time.RealSeconds - start} seconds"));
        Log.Info("当前场景 " + Runtime.Current.Scenes.ActiveScene.Name);
    }

    protected override void StartLoading(LoadedAssetBundle bundle) => sceneLoad = Runtime.Current.Scenes.LoadAsync(levelName, isAdditive);
}
