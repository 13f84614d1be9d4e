namespace Proj_pavik.UI.MainMenu;

/// <summary>A slot of a rank: what it gives, and whether it is charged.</summary>
public sealed class EvolveItem : BaseItem
{
    // As words on a button that burns.
    private static readonly Color OnLight = Color.FromBytes(58, 24, 0);

    private EquipmentProperties attribute;
    private bool showsAlways;

    public void SetData(EquipmentProperties attribute, bool isCharged)
    {
        this.attribute = attribute;
        Get<Image>("Img_Type").SetSpriteAuto($"prop_{(int)attribute.Key}");
        Get<Image>("Img_Type").Color = isCharged ? OnLight : Color.White;
        Get<KitLight>("Img_State").IsLit = isCharged;
        Get<Text>("Txt_Num").Content = attribute.ToString(plus: true);
        Get("Img_Lock").SetActive(!isCharged);
    }

    /// <summary>The slot that comes next always tells what it will give.</summary>
    public void SetPropShow(bool isNext)
    {
        showsAlways = isNext;
        ResetShow(showAll: false);
    }

    public void ResetShow(bool showAll) => Get("Img_Bg").SetActive(showAll || showsAlways);

    /// <summary>Flares up as it is charged.</summary>
    public void ShowEffect()
    {
        Get("Evolve1").SetActive(false);
        Get("Evolve2").SetActive(false);
        Get(attribute.Key == EquipmentEnum.HP ? "Evolve1" : "Evolve2").SetActive(true);
    }
}
