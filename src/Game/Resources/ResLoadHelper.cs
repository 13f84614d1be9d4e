namespace Ferrox;

/// <summary>Short calls for loads of the classic loader family.</summary>
public static class ResLoadHelper
{
    /// <summary>None, and one log line, while the other loader family is in use.</summary>
    public static ResLoader? LoadAsset(string path, ResourcesModule.LoadAssetCompleteHandler? handler, object[]? args = null)
    {
        if (!AppSetting.UseNewRes)
            return FerroxEntry.GetModule<ResourcesModule>().LoadAsset(path, handler, args);
        CLog.Error("当前使用的是新资源加载，请使用NewResLoadHelper");
        return null;
    }
}
