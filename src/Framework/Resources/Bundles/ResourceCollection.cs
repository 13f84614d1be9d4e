namespace Ferrox;

/// <summary>What the packed assets say of the content that this build was made with.</summary>
public sealed class ResourceCollection : DataAsset
{
    private const string NoGroup = "O";

    public DomainGroup domainGroup = DomainGroup.A;

    /// <summary>The group's own screen to rate the game.</summary>
    public SceneObject? Evaluate;

    /// <summary>The group's own screen to log out, upright.</summary>
    public SceneObject? LoginoutUIV;

    /// <summary>The same for wide screens.</summary>
    public SceneObject? LoginoutUIH;

    /// <summary>Warns when the build was published for another group of servers than its content.</summary>
    public void CheckDomainGroup()
    {
        CLog.Log("检测域名是否合规");
        var published = SDKToolManager.Instance.GetGameNetGroup();
        if (published == (domainGroup == DomainGroup.None ? NoGroup : domainGroup.ToString()))
            return;
        Log.Error($"域名不合法：资管桶选择的是[{domainGroup}]域名，实际发布任务为[{published}]");
        SDKToolManager.Instance.ShowToast("错误!，域名隔离发生异常!!!");
    }
}
