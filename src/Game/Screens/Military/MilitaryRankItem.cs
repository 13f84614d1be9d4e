namespace Proj_pavik.UI.MainMenu;

/// <summary>A military rank in the list of all ranks. It looks different if the player has reached it, if it is the next one, or if it comes later.</summary>
public sealed class MilitaryRankItem : BaseItem
{
    private const byte PaleAlpha = 178;

    private static readonly Color ReachedNameColor = Color.FromBytes(204, 228, 255);
    private static readonly Color LaterNameColor = Color.FromBytes(96, 137, 195);

    private int currentRankId;

    public void InitItem()
    {
        currentRankId = MilitaryControl.I.GetCurrentMilitaryId();
        gameObject.GetComponent<RenderItem>()!.AddListener(data => StoreItem((military)data!), null);
    }

    public void StoreItem(military rank)
    {
        var isReached = rank.id <= currentRankId;
        var isLater = rank.id > currentRankId + 1;
        var alpha = isLater ? PaleAlpha : byte.MaxValue;
        Get<MilitaryBadge>("Img_military").Show(rank, alpha);
        Get<StarItem>("Panel_satr").SetMilitaryLv(rank.starNum, rank.starLimit, alpha);
        Get<LocalisedText>("Text_name").Key = rank.Des;
        Get<Text>("Text_name").Color = isLater ? LaterNameColor : ReachedNameColor;
        MilitaryAttrItem.Show(Cells<MilitaryAttrItem>("Panel_attr"), rank);
        MilitaryRankRequirementsView.Show(rank.AccessDes, Get("Panel_access"), Get<Text>("Text_access1"), Get<Text>("Text_access2"));
        Get("Panel_attr").SetActive(!isReached);
        Get("Img_obtained").SetActive(isReached);
        Get("mask").SetActive(isLater);
        Get("Own").SetActive(rank.id == currentRankId);
        // The arrow connects a rank with the one below it, and the lowest rank has none below.
        Get("Img_arrow1").SetActive(!isLater && rank.id > 1);
        Get("Img_arrow2").SetActive(isLater && rank.id > 1);
    }
}
