namespace Proj_pavik.UI.MainMenu;

/// <summary>A level in the list of <see cref="StarCollectUI"/>, lit once the player has reached it.</summary>
public sealed class StarPowerItem : BaseItem
{
    public void SetData(StarCollect row)
    {
        var total = StarCollectControl.I.TotalStar;
        var isReached = total >= row.star;
        Get<Text>("Txt_StarCollect").Content = $"{row.id}";
        Get<Text>("Txt_Lv").Content = LangText.GetText(row.Des);
        Get<Text>("Txt_Promote").Content = LangText.GetFormat("StarPowerDamage", row.damageProve);
        Get<Text>("Txt_Star").Content = ProgressFormatter.Format(total, row.star);
        Get("Star").SetActive(!isReached);
        Get("Img_Complete").SetActive(isReached);
        Get<KitIndicator>("Img_Bg").IsLit = isReached;
    }
}
