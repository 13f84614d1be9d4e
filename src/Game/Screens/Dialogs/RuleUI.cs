/*
 * Turns one BoxRule into a panel with up to three reward groups. Awake looks the rule up by id and
 * passes it to Show, which fills the groups from the most common to the rarest. Groups that are
 * empty or need less room call ShrinkPanel, which cuts the panel's height at once but only adds up
 * its new position in panelY. Awake therefore places the panel last, after the groups have settled
 * that value.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>Lists what a box can contain: normal, rare and very rare rewards. Opened with the id of the box's <see cref="BoxRule"/>.</summary>
public sealed class RuleUI : BaseUI
{
    private const float BlockGap = 30;
    private const float NormalGroupHeight = 420;
    private const float ShortGroupHeight = 268;
    private const int CellsPerRow = 4;

    private float panelY = 800;

    private RectTransform Panel => Get("img_bg").RectTransform;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_bgClose").AddClick(CloseSelf);
        Get<Button>("Btn_Close").AddClick(CloseSelf);
        if (BoxRuleDictionary.GetParam(GetArg<int>(0)) is { } rule)
            Show(rule);
        Panel.LocalPosition = new Vector3(0, panelY, 0);
    }

    private void Show(BoxRule rule)
    {
        Get<LocalisedText>("Img_Title").Key = rule.TitleKey;
        Get<LargeDrawing>("Drawing").Show(rule.BoxDrawing);
        if (rule.BoxImg.Length > 0)
            ShowBoxPicture(rule);

        var normal = ShowRewardGroup("Normal", rule.NormalReward, rule.NRPer, NormalGroupHeight, " ~ ");
        ShowRewardGroup("Rare", rule.RareReward, rule.RRPer, ShortGroupHeight, "~");
        ShowRewardGroup("Ultra", rule.UltraReward, rule.URPer, ShortGroupHeight, " ~ ");
        // More than four normal rewards need the second row, so the full-height layout stays.
        if (normal > CellsPerRow)
            return;
        Get("Content_Normal1").SetActive(false);
        Get("Img_Normal").RectTransform.Height = ShortGroupHeight;
        Get("Content_Reward").RectTransform.Height -= NormalGroupHeight - ShortGroupHeight;
        // An empty normal group has already taken its whole height and gap off the panel, so only
        // a group with one row shrinks it here, by 420 - 268 = 152.
        if (normal > 0)
            ShrinkPanel(NormalGroupHeight - ShortGroupHeight, gap: 0);
    }

    private void ShowBoxPicture(BoxRule rule)
    {
        var picture = Get<Image>("Img_Reward");
        picture.SetSpriteAuto(rule.BoxImg, setNativeSize: true);
        picture.Transform.LocalScale = new Vector3(rule.ImgScale, 0);
        picture.RectTransform.AnchoredPosition = rule.ImgOffset;
    }

    /// <returns>The number of rewards in the group.</returns>
    private int ShowRewardGroup(string name, string list, string chance, float height, string range)
    {
        var content = Get($"Content_{name}").Transform;
        if (list.Length == 0)
        {
            // Hiding the parent takes the whole block away, not just its cells.
            content.Parent!.SceneObject.SetActive(false);
            ShrinkPanel(height, BlockGap);
            return 0;
        }

        Get<Text>($"Txt_{name}").Content = $"{LangText.GetText($"{name}Reward")} {chance}";
        // Rewards with unknown item ids are dropped before the count, so they take no cell and
        // can't call for a second row.
        var rewards = Array.FindAll(ItemDropHelper.ParseRewardList(list), static reward => ItemDropHelper.IsKnownItem(reward.ID));
        var isNormal = name == "Normal";
        // Six normal rewards give four cells here and two in Content_Normal1.
        ShowRewardCells($"Content_{name}", isNormal ? rewards.Take(CellsPerRow) : rewards, range);
        if (isNormal)
            ShowRewardCells("Content_Normal1", rewards.Skip(CellsPerRow), range);
        return rewards.Length;
    }

    /// <summary>
    /// Half the height goes into the position. An empty rare group makes the panel 268 + 30 = 298
    /// lower in height and moves panelY from 800 to 666.
    /// </summary>
    private void ShrinkPanel(float height, float gap)
    {
        Panel.Height -= height + gap;
        panelY -= height / 2;
    }

    private void ShowRewardCells(string row, IEnumerable<ItemCountRange> rewards, string range)
    {
        Cells<BoxRewardItem>(row, "BoxRewardItem").Show(rewards, (cell, reward) =>
        {
            cell.SetData(new UserItemData(reward.ID, reward.Min), showName: false);
            // A fixed amount keeps the number that SetData wrote; a range from 2 to 5 replaces it
            // with both ends.
            if (reward.Min != reward.Max)
                cell.SetNumText($"{reward.Min}{range}{reward.Max}");
        });
    }
}
