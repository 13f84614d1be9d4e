/*
 * Fills the book window with a tab for each row of PilotHandBookConfigDictionary, the page of the
 * chosen tab, and the totals that the crew gives together. Awake binds the tabs to ChangeBook,
 * switches the first one on, and then writes the totals, which a change of page doesn't touch.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The book of all pilots, with a page for each collection, and the attributes that the pilots give together.</summary>
public sealed class PilotBookUI : UIOrderBase
{
    public PilotBookUI()
    {
        Weight = 50;
        EnableLoading = UINeedLoadControl.Instance.CheckNeedLoad(GetType().FullName!);
    }

    public void ChangeBook(int id)
    {
        // An id without a row leaves the page as it is.
        if (PilotHandBookConfigDictionary.GetParam(id) is not { } page)
            return;
        Cells<PilotItem>("PilotContent").Show(page.PilotGroup.Index(), (cell, pilot) =>
        {
            cell.SetData(PilotShowConfigDictionary.GetParam(pilot.Item));
            // Positions belong to pilots by index. A pilot beyond the end of either array keeps
            // the position that its cell already has.
            if (pilot.Index < page.PilotPos.Length && pilot.Index < page.NamePos.Length)
                cell.SetPos(page.PilotPos[pilot.Index], page.NamePos[pilot.Index]);
        });
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Back").AddClick(CloseSelf);
        Get<Button>("Btn_Reward").AddClick(static () => UIModule.Show<PilotRewardUI>());
        Get<Button>("Btn_Details").AddClick(static () => UIModule.Show<UnityPowerUI>());
        InitToggle();
        InitUI();
    }

    private void InitToggle()
    {
        var tabs = Cells<Toggle>("ToggleContent");
        tabs.Show(PilotHandBookConfigDictionary.GetParamList(), (tab, page) =>
        {
            tab.SceneObject.GetComponentInChildren<LangText>()!.Key = page.Collection;
            tab.AddChange((isOn, _) =>
            {
                if (isOn)
                    ChangeBook(page.id);
            });
        });
        // Comes after Show, so that the handlers are bound by now. Without pages there is no tab
        // to switch on.
        tabs.FirstOrDefault()?.IsOn = true;
    }

    private void InitUI()
    {
        Get<Text>("Txt_ZhanLi").Content = PowerFormatter.Format(PlayerPropertiesManager.Instance.GetTotalRank());
        var star = PilotControl.I.GetUnityPowerStarAttribute();
        var level = PilotControl.I.GetUnityPowerLvAttribute();
        ShowUnityAttribute("Txt_StarAttribute1", star, level, place: 0);
        ShowUnityAttribute("Txt_StarAttribute2", star, level, place: 1);
    }

    /// <summary>
    /// Shows an attribute that the pilots give together:
    /// the sum for their stars and levels, which give the same attributes in the same order.
    /// </summary>
    private void ShowUnityAttribute(string text, int[] star, int[] level, int place)
    {
        // Both arrays hold kind and amount in turn, so place 1 reads indices 2 and 3: 20 in
        // star[3] and 5 in level[3] show 25. If star is too short the text is empty; if only level
        // is, it adds 0.
        var (kind, amount) = (2 * place, 2 * place + 1);
        Get<Text>(text).Content = amount < star.Length
            ? EquipmentProperties.ToString((EquipmentEnum)star[kind], star[amount] + level.ElementAtOrDefault(amount), plus: true)
            : "";
    }
}
