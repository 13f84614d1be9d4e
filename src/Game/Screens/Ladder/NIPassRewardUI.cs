using UIComponent;

namespace Proj_pavik.UI.MainMenu;

/// <summary>The ladder's pass: what its levels pay, in tiers, and how each tier strengthens the ship.</summary>
public sealed class NIPassRewardUI : UIOrderBase
{
    private readonly DynamicListProvider<NewInfinityPass> steps = new();
    private int currentTier;

    public NIPassRewardUI() => (Weight, UINode) = (60, EUINode.UIPopup);

    private static NewInfinityControl Ladder => NewInfinityControl.I;

    /// <summary>Rewards were taken over it.</summary>
    public override void OnWakeup() => RefreshUI();

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Back").AddClick(CloseSelf);
        Get<Button>("btn_GetAll").AddClick(TakeAll);
        Get<Button>("Btn_Tip").AddClick(static () => Module.Show<UniversalRuleUI>(RuleParagraphs.Read("Rule_NIPassReward")));
        Get<DynamicList>("dynamicList").InitRendererList<NIRewardItem, NewInfinityPass>(steps);
        InitTiers();
    }

    private void InitTiers()
    {
        int[] tiers = [.. NewInfinityPassDictionary.GetParamList().Select(static step => step.sortType).Distinct()];
        // Where a badge leads
        var first = tiers.FirstOrDefault(Ladder.CheckPassRewardState, tiers.FirstOrDefault());
        Cells<Toggle>("Panel_Mode").Show(tiers, (tab, tier) =>
        {
            tab.SceneObject.GetComponentInChildren<KeyedText>()!.Key = $"Tier{tier}";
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
        steps.datas = Ladder.GetPassConfig(tier) ?? [];
        steps.UpdateList();
        steps.Centered2Top(0);
        RefreshUI();
    }

    private void TakeAll()
    {
        Ladder.ObtainAllReward(currentTier);
        RefreshUI();
    }

    private void RefreshUI()
    {
        var passed = Ladder.GetNIMaxLevel();
        var isOpen = Ladder.CheckPassBonusState(currentTier);
        Get<Text>("Txt_Count").Content = $"{passed}";
        // Of the tiers that are open only the last one counts, and the page says what the ship has.
        if ((isOpen ? Ladder.GetCurNIPassBonus() : Ladder.GetTargetPassBonus(currentTier)) is { } bonus)
        {
            Get<Text>("Txt_AtkAdd").Content = $"+{bonus.AtkAdd}%";
            Get<Text>("Txt_TimeAdd").Content = LangText.GetFormat("NIPass_Seconds", bonus.TimeAdd);
        }

        Get<Text>("Txt_PrivilegeInfo").Content = isOpen || steps.datas.Count == 0
            ? LangText.GetText("NIPassRewardValid")
            : LangText.GetFormat("NIPass_Opens", steps.datas[0].passLv);
        ShowTakeButton(passed);
        steps.RefreshSoft();
    }

    private void ShowTakeButton(int passed)
    {
        var button = Get<KitButton>("btn_GetAll");
        var next = steps.datas.Find(step => step.passLv > passed);
        var canTake = Ladder.CheckPassRewardState(currentTier);
        button.SceneObject.SetActive(canTake || next is not null);
        if (canTake)
            button.Show(ButtonLook.Take);
        else if (next is not null)
            button.Lock(LangText.GetFormat("NIPass_Next", next.passLv));
    }
}
