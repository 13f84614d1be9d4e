namespace Proj_pavik.UI.MainMenu;

/// <summary>One of the first three places on the leaderboard of the endless lane, with a lamp that burns if a player holds the place.</summary>
public sealed class LaneLeaderItem : BaseItem
{
    /// <param name="entry">The entry of the player who holds the place, or null if nobody does.</param>
    public void Show(RRQDD? entry)
    {
        Get<KitIndicator>("Lamp").IsLit = entry is not null;
        Get("Face").SetActive(entry is not null);
        Get<KitFace>("Face").Show(RankItem.GetAvatarSpriteName(entry), drawing: "");
        Get<Text>("PlayerName").Content = BotRankHelper.GetDisplayName(entry?.ext?.GetNickName() ?? "");
        Get<Text>("FinishCount").Content = entry is null ? "" : $"{entry.score}";
    }
}
