namespace Proj_pavik;

/// <summary>Links to groups on the web where players of the game meet. The platform's online parameters contain them; the game itself has none.</summary>
public sealed class ShareControl : RichControlBase<ShareControl>
{
    public string Facebook_Link { get; private set; } = "";

    public string Facebook_Group_Link { get; private set; } = "";

    public string Discord_Link { get; private set; } = "";

    public override void InitAfterLogin()
    {
        Facebook_Link = GetOnlineLink(nameof(Facebook_Link), Facebook_Link);
        Facebook_Group_Link = GetOnlineLink(nameof(Facebook_Group_Link), Facebook_Group_Link);
        Discord_Link = GetOnlineLink(nameof(Discord_Link), Discord_Link);
    }

    // The links are opened outside the game, so only web addresses are accepted.
    private static string GetOnlineLink(string name, string known)
    {
        var told = AppInfoManager.Instance.GetOnlineConfigParams(name);
        if (string.IsNullOrEmpty(told))
            return known;
        if (Uri.TryCreate(told, UriKind.Absolute, out var address) && (address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp))
            return told;
        Log.Warning($"The online parameter {name} is not a web address, so the game ignores it: '{told}'");
        return known;
    }
}
