namespace Proj_pavik.UI.MainMenu;

/// <summary>One of the best three of a stretch of the endless lane: a lamp that burns for whoever stands there.</summary>
public sealed class LaneLeader : BaseItem
{
    /// <param name="entry">None while nobody does.</param>
    public void Show(RRQDD? entry)
    {
        Get<KitLight>("Lamp").IsLit = entry is not null;
        Get("Face").SetActive(entry is not null);
        Get<KitFace>("Face").Show(RankItem.FindFace(entry), drawing: "");
        Get<Text>("PlayerName").Content = BotRankHelper.GetShownName(entry?.ext?.GetNickName() ?? "");
        Get<Text>("FinishCount").Content = entry is null ? "" : $"{entry.score}";
    }
}
