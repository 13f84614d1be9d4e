/*
 * Writes the facts about the selected pilot into the window, from the fields pilot and pilotData,
 * which the selection code sets. PilotRefresh redraws all panels of the pilot, and some of its
 * steps are also called alone after a change that touches only their part, such as a new level.
 * The pilot must be set before PilotRefresh runs. UnlockRefresh chooses between the locked and the
 * unlocked view, and goes on to stars and levels only for an owned pilot.
 */
namespace Proj_pavik.UI.MainMenu;

/// <content>Shows the facts about the selected pilot.</content>
public sealed partial class PilotMainUI
{
    private static readonly (string Button, int Item)[] ExperienceItems = [("Item_EXP1", 3001), ("Item_EXP2", 3002), ("Item_EXP3", 3003)];
    private static readonly string[] ButtonsWithBadge = ["Btn_StarUp", "Btn_Unlock"];

    private static UserItemControl UserItemControl => UserItemControl.I;

    /// <summary>
    /// Asks PilotControl on each read, so the answer is up to date right after an unlock. It throws
    /// while no pilot is selected.
    /// </summary>
    private bool IsOwned => PilotControl.CheckOwnPilot(pilot!.id);

    private void PilotRefresh()
    {
        Get<Image>("Img_Rank").SetSpriteAuto($"wb_{pilot!.Rare}");
        Get<Text>("Txt_Name").Content = LangText.GetText(pilot.PilotName);
        // The badges get the new id before UnlockRefresh, whose steps notify the badge types.
        foreach (var button in ButtonsWithBadge)
            Get<RedDotItem_ByID>(button).SetID(pilot.id);
        UnlockRefresh();
        GoBattleRefresh();
        AttributeRefresh();
        SkillRefresh();
        ZLRefresh();
    }

    private void UnlockRefresh()
    {
        Get("Img_Lock").SetActive(!IsOwned);
        Get("LockContent").SetActive(!IsOwned);
        Get("UnlockContent").SetActive(IsOwned);
        Get("StarContent").SetActive(IsOwned);
        pilotFigure.ShowPilot(pilot!.id, IsOwned);
        pilotFigure.SetGray(IsOwned);
        // Must stay before the star and level steps below, which hide these two buttons again at
        // the highest star or level.
        Get("Btn_StarUp").SetActive(IsOwned);
        Get("Btn_Upgrade").SetActive(IsOwned);
        LockRefresh();
        if (IsOwned)
        {
            UnlockStarRefresh();
            UnlockLvRefresh();
        }
    }

    private void LockRefresh()
    {
        // The list begins with an item and the number needed: [7, 30] asks for 30 of item 7. A
        // list with fewer than two entries gives item 0 and a need of 0.
        var (item, need) = pilot!.UnlockItems is [var first, var count, ..] ? (first, count) : (0, 0);
        var held = UserItemControl.GetItemNum(item);
        // At most one of the two buttons is visible. With 30 needed, 29 held shows Btn_GetPiece
        // and 30 shows Btn_Unlock; an owned pilot shows neither.
        var canUnlock = !IsOwned && held >= need;
        Get("Btn_Unlock").SetActive(canUnlock);
        Get("Btn_GetPiece").SetActive(!IsOwned && !canUnlock);
        RedDotCtr.I.NotifyAll(RedDotType.PilotUnlock);
        // The rest fills the locked view, which is hidden for an owned pilot. The buttons above
        // must be set in both cases, so that they disappear after an unlock.
        if (IsOwned)
            return;
        ShowUpgradeItem(item, "Img_LockPiece", "Txt_LockPieceName");
        // The cast keeps the fraction: 15 of 30 gives 0.5, where whole numbers would give 0. A
        // need of 0 shows a full bar instead of dividing by zero.
        Get<KitBar>("Img_LockStarBar").Show(need == 0 ? 1 : (float)held / need, isAnimated: false);
        Get<Text>("Txt_LockStarProgress").Content = OwnedCountFormatter.Format(held, need);
        Get<Text>("Txt_LockSkillName").Content = $"{LangText.GetText(pilot.EffectName)}  <color=#FF8A9C>{LangText.GetText("PilotLocked")}</color>";
        Get<Image>("Img_LockSkill").SetSpriteAuto(pilot.EffectIcon);
        Get<Text>("Txt_LockSkill").Content = LangText.GetText(pilot.EffectDes);
        Get<Text>("Txt_UnlockZL").Content = PowerFormatter.FormatChange(PilotControl.GetTargetPilotRank(pilot.id));
        Get<Text>("Txt_LockWay").Content = LangText.GetText(pilot.UnlockDes);
    }

    private void UnlockStarRefresh()
    {
        Get<StarItem>("StarContent").SetPilotStar(pilotData.Star);
        var price = UserItemControl.GetItemList(pilotData.GetPilotStarConfig()?.Consume ?? []);
        var isFull = pilotData.IsStarMax();
        Get("Btn_StarUp").SetActive(!isFull);
        Get("Img_StarFull").SetActive(isFull);
        Get("StarProgress").SetActive(!isFull);

        var piece = pilot!.UnlockItems.FirstOrDefault();
        ShowUpgradeItem(piece, "Img_Piece", "Txt_PieceName");
        var held = UserItemControl.GetItemNum(piece);
        // The number held is that of the pilot's first unlock item, but the number needed is the
        // first entry of the star's price. The config has to name the same item first in both, or
        // the progress compares different items.
        var need = price.FirstOrDefault().Num;
        Get<Text>("Txt_StarProgress").Content = OwnedCountFormatter.Format(held, need);
        Get<KitBar>("Img_StarBar").Show(need == 0 ? 1 : (float)held / need, isAnimated: false);
        // The item that a star costs in addition to the pilot's badges.
        Get("StarPrice").SetActive(price.Count > 1);
        if (price.Count > 1)
            Get<PriceTag>("StarPrice").Show(price[1]);
        RedDotCtr.I.NotifyAll(RedDotType.PilotStar);
    }

    private void UnlockLvRefresh()
    {
        var held = PlayDataControl.I.GetData(StrConst.PilotExp_);
        // Without a config for the level the need is 0, which shows a full bar.
        var need = pilotData.GetPilotLevelConfig()?.Exp ?? 0;
        Get<Text>("Txt_EXP").Content = OwnedCountFormatter.Format(held, need);
        Get<KitBar>("Img_EXPBar").Show(need == 0 ? 1 : (float)held / need, isAnimated: false);
        Get<Text>("Txt_lv").Content = $"{pilotData.Level}/{PlayDataManager.Instance.GetCurPilotMaxLv(pilotData.GetPilotStarID())}";
        foreach (var (button, item) in ExperienceItems)
            if (STRItemDictionary.GetParam(item) is { } row)
                Get<KitCell>(button).Show(row.Rate, row.Sprite, Utils_String.GetNumber(UserItemControl.GetItemNum(item)));

        var isFull = pilotData.IsLevelMax();
        Get("EXPContent").SetActive(!isFull);
        Get("Btn_Upgrade").SetActive(!isFull);
        Get("Btn_UpgardeAuto").SetActive(!isFull);
        // At the highest level one of two notes appears: Img_LvFull if the stars are full too,
        // otherwise Txt_LvTip. Below that level both are hidden.
        Get("Img_LvFull").SetActive(isFull && pilotData.IsStarMax());
        Get("Txt_LvTip").SetActive(isFull && !pilotData.IsStarMax());
        var price = PilotControl.GetNextLevelPrice(pilot!.id);
        Get<KitButton>("Btn_Upgrade").SetPrice([.. price]);
        HighlightNextStep(price);
        RedDotCtr.I.NotifyAll(RedDotType.PilotLv);
    }

    /// <summary>Highlights at most one button: the one for the next level if the player can pay for it, otherwise the one for the next star.</summary>
    private void HighlightNextStep(List<UserItemData> price)
    {
        // Flattens the price into item and number in turn: 50 of item 1 and 3 of item 2 become [1,
        // 50, 2, 3].
        var canLevel = !pilotData.IsLevelMax() && UserItemControl.IsItemEnough([.. price.SelectMany(static item => (int[])[item.ID, item.Num])]);
        // If both steps are possible, the level button gets Go and the star button Plain. If only
        // the star is possible, they swap looks. Without a possible star, the star button is
        // Unaffordable whatever the level allows.
        var canStar = PilotControl.CheckPilotCanUpStar(pilot!.id);
        Get<KitButton>("Btn_Upgrade").UnlockAndSetLook(canLevel ? ButtonLook.Go : ButtonLook.Plain);
        var starButton = Get<KitButton>("Btn_StarUp");
        if (canStar)
            starButton.UnlockAndSetLook(canLevel ? ButtonLook.Plain : ButtonLook.Go);
        else
            starButton.UnlockAndSetLook(ButtonLook.Unaffordable);
    }

    private void AttributeRefresh() => PilotAttributesView.ShowAttributes(this, pilotData, "ThiredAttributeContent");

    private void SkillRefresh()
    {
        var star = pilotData.GetPilotStarConfig();
        Get<Image>("Img_Skill").SetSpriteAuto(pilot!.EffectIcon);
        Get<Text>("Txt_SkillName").Content = LangText.GetText(pilot.EffectName);
        Get<Text>("Txt_Skill").Content = LangText.GetText(star?.EffectDes);
        var next = LangText.GetText(star?.NextDes);
        // If there is no text for the next star, the heading goes too, so that it doesn't stand
        // alone.
        Get<Text>("Txt_NextSkill").Content = next.Length > 0 ? $"{LangText.GetText("NextRankSkill")} {next}" : "";
    }

    private void ZLRefresh() => Get<Text>("Txt_ZhanLi").Content = PowerFormatter.Format(PlayerPropertiesManager.Instance.GetTotalRank());

    private void GoBattleRefresh()
    {
        var isInBattle = PilotControl.IsPilotInBattle(pilot!);
        Get("Img_InBattle").SetActive(isInBattle);
        // For a pilot who isn't owned, this button stays hidden even though nobody needs
        // replacing.
        Get("Btn_GoBattle").SetActive(IsOwned && !isInBattle);
    }

    private void HeadItemRefresh()
    {
        foreach (var head in PortraitCells)
            head.Refresh();
    }

    private void ShowUpgradeItem(int item, string icon, string name)
    {
        // An unknown item leaves the icon and name of the previous one in place.
        if (STRItemDictionary.GetParam(item) is not { } row)
            return;
        Get<Image>(icon).SetSpriteAuto(row.Sprite);
        Get<Text>(name).Content = LangText.GetText(row.Name);
    }
}
