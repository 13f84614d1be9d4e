using System.Collections;
using System.Globalization;

namespace AssetBundles;

/// <summary>Opens the scene that a bundle holds.</summary>
public sealed class AssetBundleLoadLevelOperation : AssetBundleLoadOperation
{
    private readonly string levelName;
    private readonly bool isAdditive;
    private SceneLoad? load;

    internal AssetBundleLoadLevelOperation(string bundleName, string levelName, bool isAdditive) : base(bundleName)
    {
        this.levelName = levelName;
        this.isAdditive = isAdditive;
    }

    public override float Progress => load?.Progress ?? 0;

    /// <summary>The scene was read and stands.</summary>
    public bool IsOpen => load?.Scene is not null;

    protected override bool IsFinished => load!.IsDone;

    /// <summary>A routine that lasts until the operation is done and tells how far it is after each frame; of an open scene it tells the log.</summary>
    public IEnumerator Follow(Action<float>? progress)
    {
        var start = Time.RealNow;
        while (!IsDone && Progress < 1)
        {
            yield return Wait.EndOfFrame;
            progress?.Invoke(Progress);
        }

        if (!IsOpen)
        {
            if (load is not null)
                CloseDamaged();
            yield break;
        }

        progress?.Invoke(1);
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"Finished loading scene {levelName} in {Time.RealNow - start} seconds"));
        Log.Info("当前场景 " + Runtime.Current.Scenes.Active.Name);
    }

    protected override void Begin(LoadedAssetBundle bundle) => load = Runtime.Current.Scenes.LoadAsync(levelName, isAdditive);
}
