namespace VexaSDK;

/// <content>Sharing the game with other people.</content>
public sealed partial class AppUserManager
{
    public bool IsShowShare_Override() => !AppSetting.IsVersionPackage && IsShowShare();

    /// <summary>Shares the game's address. The title comes from the online parameters. If they have none, this default title is used.</summary>
    public void ShowShare(string defaultTitle)
    {
        var title = AppInfoManager.Instance.GetOnlineConfigParams("EnShare") is { Length: > 0 } online ? online : defaultTitle;
        var address = GetShareUrl() ?? "";
        ShareText(title + address, title + address, address);
    }

    public void ShowShareApp(int kind, string title, string content, string image = "", params string[] args) => ShareApp(kind, title, content, image, args, 0);

    public void WXShareAppMessage(string title, string imgURL) => ShareApp(0, title, "", imgURL, null, 0);

    /// <summary>Shares a link that opens the game.</summary>
    public void FirebaseDynamicLinks(string title, string content, string urlparam)
        => GameShareDynamicLinks(JsonFieldSerializer.Write(new DynamicLinksData { title = title, content = content, urlparam = urlparam }));

    /// <summary>Returns the link with which the player opened the game.</summary>
    public string? FirebaseGetDynamicLinks() => GameGetCurDynamicLinks();
}
