/*
 * Refresh fills a line for each listed attribute and for each skill found, then fits the height of
 * the body to the result. Awake only binds the two ways to close and offers the banner.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The window that shows the attributes which all equipment gives together, and the skills of the worn pieces.</summary>
public sealed class EquipAtkDetalUI : UIOrderBase
{
    private const float HeightWithoutAttributes = 470;

    private static readonly EquipmentEnum[] Attributes =
    [
        EquipmentEnum.HP, EquipmentEnum.Atk, EquipmentEnum.DodgePer, EquipmentEnum.DefensePer, EquipmentEnum.Defense, EquipmentEnum.CritPer, EquipmentEnum.Cure,
    ];

    public EquipAtkDetalUI() => Weight = 200;

    private static EquipmentControl Equipment => EquipmentControl.I;

    public override void Refresh()
    {
        // The shares of pieces and slots are added before the cast drops the fraction, so 10.5 and
        // 0.5 would give 11.
        Cells<PropertiesShowItem>("PropContent").Show(Attributes, static (line, kind)
            => line.SetAttribute(kind, (int)(Equipment.GetCurEquipProp(kind) + Equipment.GetSlotProps(kind))));
        // Ids without a row yield null, which OfType drops.
        var skills = Equipment.GetCurEquipAllSkillIDs().Select(EquipmentBuffDictionary.GetParam).OfType<EquipmentBuff>().ToList();
        Get("SkillProps").SetActive(skills.Count > 0);
        Cells<PropertiesShowItem>("OthePropsHolder").Show(skills, static (line, skill) => line.SetAttributeWithoutBestFit(skill));
        // Runs after the lines are filled, because they can change the preferred height; 300 would
        // give 770.
        Get("Body").RectTransform.Height = Get<VerticalLayoutGroup>("BaseProps").PreferredHeight + HeightWithoutAttributes;
    }

    protected override void Awake()
    {
        Get<Button>("bgClose").AddClick(CloseSelf);
        Get<Button>("btn_close").AddClick(CloseSelf);
        base.Awake();
        BannerADControl.I.TryShowDuringWindow(this);
    }
}
