namespace Proj_pavik.UI.MainMenu;

/// <summary>One of the best three of a stretch of the endless lane: a lamp that burns for whoever stands there.</summary>
public sealed class LaneLeader : BaseItem
{
    private static string OwnAvatar => PlayerAvatarDictionary.GetParam(UserDataManager.Instance.GetUserAvatar())?.avatarSprite ?? "";

    /// <param name="entry">None while nobody does.</param>
    public void Show(RRQDD? entry)
    {
        Get<KitLight>("Lamp").IsLit = entry is not null;
        Get("Face").SetActive(entry is not null);
        // Of others the ranking has no pictures.
        var isOwn = $"{entry?.ext?.uid}" == ServerControl.GetUID();
        Get<KitFace>("Face").Show(isOwn ? OwnAvatar : RankInfoItem.UsualAvatar, drawing: "");
        Get<Text>("PlayerName").Content = BotRankHelper.GetShownName(entry?.ext?.GetNickName() ?? "");
        Get<Text>("FinishCount").Content = entry is null ? "" : $"{entry.score}";
    }
}
