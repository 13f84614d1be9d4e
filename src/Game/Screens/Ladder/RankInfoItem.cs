namespace Proj_pavik.UI.MainMenu;

/// <summary>Somebody on a leaderboard: his picture and his name, which only he has chosen.</summary>
public sealed class RankInfoItem : BaseItem
{
    /// <summary>The helmet that everybody has.</summary>
    public const string UsualAvatar = "touxiang4";

    private const string Nobody = "top_wenhao";

    /// <summary>Whoever holds a place is seen, also without a picture of his own.</summary>
    public void SetData(RankExtendedData? holder) => SetData(string.IsNullOrEmpty(holder?.avatar) ? UsualAvatar : holder.avatar, holder?.nick);

    /// <summary>Without a name or a picture nobody is there.</summary>
    public void SetData(string? avatar, string? nickname)
    {
        var isEmpty = string.IsNullOrEmpty(avatar) || string.IsNullOrEmpty(nickname);
        Get<Image>("img_avatarDef").SetSpriteAuto(isEmpty ? Nobody : FindAvatar(avatar!));
        Get<Text>("text_name").Content = isEmpty ? LangText.GetText("NIRankNoOne") : BotRankHelper.GetShownName(nickname!);
    }

    // Another version of the game, or another game, may know others.
    private static string FindAvatar(string avatar) => PlayerAvatarDictionary.GetParamList().Exists(row => row.avatarSprite == avatar) ? avatar : UsualAvatar;
}
