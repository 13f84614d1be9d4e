/*
 * Fills a panel with the player's total attributes and the skills that count in battle. Refresh
 * takes the totals from PlayerPropertiesManager, then ShowExtraAttributes and ShowSkills clone the
 * template into their blocks through AddLine. This order matters: ShowSkills gives its block the
 * height that the others leave, so the extra block needs its final height and visibility first.
 */
namespace Proj_pavik;

/// <summary>Shows the player's attributes from all sources together, and the skills in battle. Only the first call of <see cref="Refresh"/> fills it.</summary>
public sealed class AllPropPart : Component
{
    private const int MinSuitPiecesForSkill = 4;
    private const int ExtraAttributesPerRow = 2;
    private const float ExtraAttributeRowSpacing = 75;
    private const float ExtraAttributeRowGap = 25;
    private const float MaxExtraAttributesHeight = 300;
    private const float SkillGap = 12;

    // The space between the blocks, and around them.
    private const float TotalGapHeight = 65;

    private static readonly EquipmentEnum[] ExtraAttributeKinds =
    [
        EquipmentEnum.CritPlus, EquipmentEnum.CritPer, EquipmentEnum.AtkAdd, EquipmentEnum.DodgePer, EquipmentEnum.Defense, EquipmentEnum.DefensePer,
        EquipmentEnum.WingmanAttackPlus, EquipmentEnum.EnemyEnerjyPlus, EquipmentEnum.BossEnerjyPlus, EquipmentEnum.Cure, EquipmentEnum.GoldAddPlus,
    ];

    /// <summary>The template of a line.</summary>
    public SceneObject item = null!;

    public Text zhanliTxt = null!;
    public PropertiesShowItem ATK = null!;
    public PropertiesShowItem HP = null!;
    public RectTransform EffectContent = null!;
    public RectTransform SkillContent = null!;
    public RectTransform titleTrans = null!;
    public RectTransform baseTrans = null!;
    public RectTransform extraTrans = null!;
    public RectTransform extraScroll = null!;
    public RectTransform skillTrans = null!;

    /// <summary>
    /// Guards against a second run, which would add the cloned lines again and increase the height
    /// of extraTrans once more.
    /// </summary>
    private bool isRefreshed;

    /// <summary>The skills of the wingman, of the complete suits and of the worn pieces; 0 for those without a skill.</summary>
    private static IEnumerable<int> SkillIds
    {
        get
        {
            var wingmen = WingmanControl.I;
            var equipment = EquipmentControl.I;
            // Empty places and missing rows become 0, which ShowSkills filters out. Equal ids are
            // not merged, so a skill from two sources gets two lines. A suit counts from its
            // fourth piece on.
            return
            [
                wingmen.GetWingmanStarPro(wingmen.GetCurrentUseWingman(0))?.Buff2ID ?? 0,
                .. equipment.SuitPropDic.Where(static suit => suit.Value >= MinSuitPiecesForSkill)
                    .Select(static suit => SuitPropDictionary.GetParam(suit.Key)?.buffID ?? 0),
                .. equipment.CurrentEquipment.Select(static piece => piece?.equipment.BuffID ?? 0),
            ];
        }
    }

    public void Refresh()
    {
        if (isRefreshed)
            return;
        isRefreshed = true;
        var all = PlayerPropertiesManager.Instance.GetAll(force: false);
        zhanliTxt.Content = PowerFormatter.Format(PlayerPropertiesManager.Instance.GetTotalRank());
        ATK.SetAttribute(EquipmentEnum.Atk, all.Attack);
        HP.SetAttribute(EquipmentEnum.HP, all.HP);
        ShowExtraAttributes(all);
        ShowSkills();
    }

    private void ShowExtraAttributes(PropertiesDic all)
    {
        // Values below 1 are left out; the rest keep the order of ExtraAttributeKinds.
        var extras = Array.FindAll(ExtraAttributeKinds, kind => all.GP(kind) >= 1);
        foreach (var kind in extras)
            AddLine(EffectContent).SetAttributeWithPlus(kind, all.GP(kind));
        extraTrans.SceneObject.SetActive(extras.Length > 0);
        // Rounds up to full rows and leaves out the gap after the last: 5 attributes give (5 + 1)
        // / 2 = 3 rows and 3 * 75 - 25 = 200. With none, the result is -25, but then the block is
        // hidden and ShowSkills doesn't count it.
        var height = (extras.Length + ExtraAttributesPerRow - 1) / ExtraAttributesPerRow * ExtraAttributeRowSpacing - ExtraAttributeRowGap;
        EffectContent.Height = height;
        // Nine attributes need 5 rows and 350, so the visible part stops at 300 while the content
        // keeps its full height.
        extraScroll.Height = Math.Min(height, MaxExtraAttributesHeight);
        extraTrans.Height += extraScroll.Height;
    }

    private void ShowSkills()
    {
        var height = 0f;
        var skills = SkillIds.Where(static skill => skill != 0).Select(static skill => EquipmentBuffDictionary.GetParam(skill));
        // OfType also drops the nulls of ids without a table row.
        foreach (var skill in skills.OfType<EquipmentBuff>())
        {
            var line = AddLine(SkillContent);
            line.SceneObject.RectTransform.Width = SkillContent.Rect.Width;
            // Adds a gap after each line, the last one too: lines of 40 and 60 give 124. A sum of
            // 0 means that there is no skill, which hides the block below.
            height += line.SetAttributeWithoutBestFit(skill) + SkillGap;
        }

        skillTrans.SceneObject.SetActive(height > 0);
        SkillContent.Height = height;
        var above = titleTrans.Height + baseTrans.Height + (extraTrans.SceneObject.ActiveSelf ? extraTrans.Height : 0);
        // The skills get what is left: in a panel of 900 with 80, 200 and 250 above, this is 900 -
        // 530 - 65 = 305.
        skillTrans.Height = ((RectTransform)Transform).Rect.Height - above - TotalGapHeight;
    }

    private PropertiesShowItem AddLine(RectTransform parent)
    {
        var line = item.Clone(parent);
        line.SetActive(true);
        return line.GetComponent<PropertiesShowItem>()!;
    }
}
