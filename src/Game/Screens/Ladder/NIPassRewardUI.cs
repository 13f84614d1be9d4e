using UIComponent;

namespace Proj_pavik.UI.MainMenu;

/// <summary>The pass of the ladder: the rewards for its levels, in tiers, and the bonus that each tier gives the player's ship.</summary>
public sealed class NIPassRewardUI : UIOrderBase
{
    private readonly DynamicListProvider<NewInfinityPass> stepProvider = new();
    private int currentTier;

    public NIPassRewardUI() => (Weight, UINode) = (60, EUINode.UIPopup);

    private static NewInfinityControl NewInfinity => NewInfinityControl.I;

    /// <summary>Updates the page, because the player may have taken rewards in another window.</summary>
    public override void OnWakeup() => RefreshUI();

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Back").AddClick(CloseSelf);
        Get<Button>("btn_GetAll").AddClick(ClaimAll);
        Get<Button>("Btn_Tip").AddClick(static () => UIModule.Show<UniversalRuleUI>(RuleParagraphsView.GetParagraphs("Rule_NIPassReward")));
        Get<DynamicList>("dynamicList").InitRendererList<NIRewardItem, NewInfinityPass>(stepProvider);
        InitTiers();
    }

    private void InitTiers()
    {
        int[] tiers = [.. NewInfinityPassDictionary.GetParamList().Select(static step => step.sortType).Distinct()];
        // The player may have followed a badge to this window, so it opens the first tier that has a reward to take.
        var first = tiers.FirstOrDefault(NewInfinity.CheckPassRewardState, tiers.FirstOrDefault());
        Cells<Toggle>("Panel_Mode").Show(tiers, (tab, tier) =>
        {
            tab.SceneObject.GetComponentInChildren<LocalisedText>()!.Key = $"Tier{tier}";
            tab.GetComponent<RedDotItem_ByID>()!.SetID(tier);
            tab.Changed.Add(isOn =>
            {
                if (isOn)
                    RefreshUIBySort(tier);
            });
            tab.IsOn |= tier == first;
        });
    }

    private void RefreshUIBySort(int tier)
    {
        if (tier == currentTier)
            return;
        currentTier = tier;
        stepProvider.datas = NewInfinity.GetPassConfig(tier) ?? [];
        stepProvider.UpdateList();
        stepProvider.Centered2Top(0);
        RefreshUI();
    }

    private void ClaimAll()
    {
        NewInfinity.ObtainAllReward(currentTier);
        RefreshUI();
    }

    private void RefreshUI()
    {
        var passed = NewInfinity.GetNIMaxLevel();
        var isOpen = NewInfinity.CheckPassBonusState(currentTier);
        Get<Text>("Txt_Count").Content = $"{passed}";
        // If several tiers are open, the ship only gets the bonus of the last one, so every open tier shows that bonus. A closed tier shows its own.
        if ((isOpen ? NewInfinity.GetCurNIPassBonus() : NewInfinity.GetTargetPassBonus(currentTier)) is { } bonus)
        {
            Get<Text>("Txt_AtkAdd").Content = $"+{bonus.AtkAdd}%";
            Get<Text>("Txt_TimeAdd").Content = LangText.GetFormat("NIPass_Seconds", bonus.TimeAdd);
        }

        Get<Text>("Txt_PrivilegeInfo").Content = isOpen || stepProvider.datas.Count == 0
            ? LangText.GetText("NIPassRewardValid")
            : LangText.GetFormat("NIPass_Opens", stepProvider.datas[0].passLv);
        UpdateClaimButton(passed);
        stepProvider.RefreshSoft();
    }

    private void UpdateClaimButton(int passed)
    {
        var button = Get<KitButton>("btn_GetAll");
        var next = stepProvider.datas.Find(step => step.passLv > passed);
        var canTake = NewInfinity.CheckPassRewardState(currentTier);
        button.SceneObject.SetActive(canTake || next is not null);
        if (canTake)
            button.UnlockAndSetLook(ButtonLook.Take);
        else if (next is not null)
            button.Lock(LangText.GetFormat("NIPass_Next", next.passLv));
    }
}
