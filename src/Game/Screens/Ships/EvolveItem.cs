namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// The cell for one of the slots that have to be charged before a ship or wingman can reach its next rank.
/// Shows what the slot gives, and whether it is charged.
/// </summary>
public sealed class EvolveItem : BaseItem
{
    // The colour of words on a highlighted button.
    private static readonly Color TextOnLightColor = Color.FromBytes(58, 24, 0);

    private EquipmentProperties attribute;
    private bool isAlwaysVisible;

    public void SetData(EquipmentProperties attribute, bool isCharged)
    {
        this.attribute = attribute;
        Get<Image>("Img_Type").SetSpriteAuto($"prop_{(int)attribute.Key}");
        Get<Image>("Img_Type").Color = isCharged ? TextOnLightColor : Color.White;
        Get<KitIndicator>("Img_State").IsLit = isCharged;
        Get<Text>("Txt_Num").Content = attribute.ToString(plus: true);
        Get("Img_Lock").SetActive(!isCharged);
    }

    /// <summary>Sets whether this slot is the next one to charge, which always shows what it will give.</summary>
    public void SetPropShow(bool isNext)
    {
        isAlwaysVisible = isNext;
        ResetShow(showAll: false);
    }

    public void ResetShow(bool showAll) => Get("Img_Bg").SetActive(showAll || isAlwaysVisible);

    /// <summary>Plays the effect of a slot that has just been charged.</summary>
    public void ShowEffect()
    {
        Get("Evolve1").SetActive(false);
        Get("Evolve2").SetActive(false);
        Get(attribute.Key == EquipmentEnum.HP ? "Evolve1" : "Evolve2").SetActive(true);
    }
}
