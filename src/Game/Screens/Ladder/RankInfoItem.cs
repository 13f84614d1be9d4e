namespace Proj_pavik.UI.MainMenu;

/// <summary>The picture and the name of a player on a leaderboard.</summary>
public sealed class RankInfoItem : BaseItem
{
    /// <summary>The picture of players who have chosen none: a helmet.</summary>
    public const string DefaultAvatarSpriteName = "touxiang4";

    private const string EmptyRankAvatarSpriteName = "top_wenhao";

    /// <summary>Shows the player who holds a place, with <see cref="DefaultAvatarSpriteName"/> if the player has chosen no picture.</summary>
    public void SetData(RankExtendedData? holder) => SetData(string.IsNullOrEmpty(holder?.avatar) ? DefaultAvatarSpriteName : holder.avatar, holder?.nick);

    /// <summary>Shows a player. If the name or the picture is missing, the place is shown as free.</summary>
    public void SetData(string? avatar, string? nickname)
    {
        var isEmpty = string.IsNullOrEmpty(avatar) || string.IsNullOrEmpty(nickname);
        Get<Image>("img_avatarDef").SetSpriteAuto(isEmpty ? EmptyRankAvatarSpriteName : GetKnownAvatarSpriteName(avatar!));
        Get<Text>("text_name").Content = isEmpty ? LangText.GetText("NIRankNoOne") : BotRankHelper.GetDisplayName(nickname!);
    }

    // The name of the picture may come from another version of the game, which has other pictures.
    private static string GetKnownAvatarSpriteName(string avatar)
        => PlayerAvatarDictionary.GetParamList().Exists(row => row.avatarSprite == avatar) ? avatar : DefaultAvatarSpriteName;
}
