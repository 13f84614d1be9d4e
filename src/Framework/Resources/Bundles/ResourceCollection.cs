namespace Ferrox;

/// <summary>Facts about the content of this build, from the packed assets.</summary>
public sealed class ResourceCollection : DataAsset
{
    private const string NoGroupName = "O";

    public DomainGroup domainGroup = DomainGroup.A;

    /// <summary>The window in which players rate the game. Each group of servers has its own window.</summary>
    public SceneObject? Evaluate;

    /// <summary>The window for giving up the account, in portrait format. Each group of servers has its own window.</summary>
    public SceneObject? LoginoutUIV;

    /// <summary>The window for giving up the account, in landscape format.</summary>
    public SceneObject? LoginoutUIH;

    /// <summary>Reports an error if the build and its content are for different groups of servers.</summary>
    public void CheckDomainGroup()
    {
        CLog.Log("检测域名是否合规");
        var published = SDKToolManager.Instance.GetGameNetGroup();
        if (published == (domainGroup == DomainGroup.None ? NoGroupName : domainGroup.ToString()))
            return;
        Log.Error($"域名不合法：资管桶选择的是[{domainGroup}]域名，实际发布任务为[{published}]");
        SDKToolManager.Instance.ShowToast("错误!，域名隔离发生异常!!!");
    }
}
