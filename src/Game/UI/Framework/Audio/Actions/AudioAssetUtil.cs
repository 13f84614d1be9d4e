using AssetBundles;

namespace Ferrox;

/// <summary>Loads clips and makes what they play on.</summary>
internal static class AudioAssetUtil
{
    /// <summary>None when there is no such clip.</summary>
    public static async Task<AudioClip?> LoadAudioClip(string resPath)
    {
        var location = resPath.ToLowerInvariant();
        if (AppSetting.UseNewRes)
            return (await FerroxEntry.GetModule<YOResourcesModule>().LoadAssetAsync<AudioClip>(location)).AssetObject as AudioClip;
        var name = resPath[(resPath.LastIndexOf('/') + 1)..].Split('.')[0];
        return await FerroxEntry.GetModule<AssetbundleModule>().LoadAssetAsync<AudioClip>(location + AppSetting.ExtName, name);
    }

    /// <summary>To be called once for every clip that was loaded.</summary>
    public static void UnLoadAudioClip(string resPath)
    {
        if (AppSetting.UseNewRes)
            FerroxEntry.GetModule<YOResourcesModule>().UnloadUnusedAssets();
        else
            Corvane.UnloadAssetBundle(resPath.ToLowerInvariant() + AppSetting.ExtName);
    }

    /// <summary>An object of its own below the parent; none when that is gone.</summary>
    public static AudioSource? CreateAudioSource(SceneObject? parent, string name)
        => parent.IsAlive() ? Utils.NewEngineObject(parent, name).AddComponent<AudioSource>() : null;

    public static void DestroyAudioSource(AudioSource? source)
    {
        if (source.IsAlive())
            source.SceneObject.Destroy();
    }
}
