namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the condition packs of a group, with a tab for each. Opened with the number of the group and the index of the first pack to show.</summary>
public sealed class ConPackUI : UIOrderBase
{
    private static readonly string[] TabOutletNames = ["Giftpack1", "Giftpack2", "Giftpack3"];

    // The contents that are already loaded. The key is the ConUIID of the packs that they can show.
    private readonly Dictionary<int, SceneObject> contentsByUiId = [];
    private int requestedPackIndex;
    private int displayedIndex = -1;
    private LTConditionReward? initialPackConfig;
    private LTConditionReward? displayedPackConfig;

    public ConPackUI() => (Weight, UINode) = (110, EUINode.UIPopup);

    private static ConPackControl ConPackControl => ConPackControl.I;

    private int GroupId => GetArg<int>(0);

    public override void Refresh() => MyRefresh();

    /// <summary>Shows the packs that are on offer now, or closes the window if there are none.</summary>
    public void MyRefresh()
    {
        if (m_isDispose)
            return;
        if (initialPackConfig is null || ConPackControl.GetCount(GroupId) == 0)
        {
            CloseSelf();
            return;
        }

        for (var i = 0; i < TabOutletNames.Length; i++)
        {
            var pack = ConPackControl.GetLTConditionReward(GroupId, i);
            Get(TabOutletNames[i]).SetActive(pack is not null);
            if (pack is not null)
                Get<Toggle>(TabOutletNames[i]).Transform.Find("Label")!.GetComponent<Text>()!.Content = LangText.GetText(pack.topic);
        }

        Get("GiftpackMenu").SetActive(ConPackControl.GetCount(GroupId) > 1);
        ShowUI(requestedPackIndex);
    }

    /// <summary>Called when the player leaves for a trial flight. From then on, the window closes instead of showing packs.</summary>
    public void EnterTrial() => initialPackConfig = null;

    public override void Dispose()
    {
        base.Dispose();
        UserItemControl.I.HasShowConPack = false;
        PopUpManager.Instance.CheckPageHide(PopUpEnum.GiftPack, this);
    }

    protected override void Awake()
    {
        base.Awake();
        requestedPackIndex = GetArg<int>(1);
        initialPackConfig = ConPackControl.GetLTConditionReward(GroupId, requestedPackIndex);
        if (initialPackConfig is not null)
            ConPackControl.StartShowCooldown(GroupId, initialPackConfig.OpenCD);
        Get<Button>("Btn_Close").AddClick(CloseSelf);
        for (var i = 0; i < TabOutletNames.Length; i++)
        {
            var index = i;
            Get<Toggle>(TabOutletNames[i]).Changed.Add(isOn =>
            {
                if (isOn && index != displayedIndex)
                    ShowUI(index);
            });
        }
    }

    private void ShowUI(int index)
    {
        if (ConPackControl.GetLTConditionReward(GroupId, index) is not { } row)
        {
            requestedPackIndex = 0;
            MyRefresh();
            return;
        }

        displayedIndex = index;
        displayedPackConfig = row;
        Get<Toggle>(TabOutletNames[index]).IsOn = true;
        foreach (var (kind, content) in contentsByUiId)
            content.SetActive(kind == row.ConUIID);
        if (contentsByUiId.TryGetValue(row.ConUIID, out var known))
            known.GetComponent<IConPackContent>()!.SetData(row);
        else
            AssetLoader.Instance.AsyncLoadPrefab($"Item/ConPackContent{row.ConUIID}", template => ShowLoadedContent(template, row));
    }

    private void ShowLoadedContent(SceneObject? template, LTConditionReward row)
    {
        // While the template was loading, the player may have closed the window or selected another pack.
        if (!template.IsAlive() || m_isDispose || displayedPackConfig != row || contentsByUiId.ContainsKey(row.ConUIID))
            return;
        var content = template.Clone(Get("ContentPanel").Transform);
        content.SetActive(true);
        contentsByUiId.Add(row.ConUIID, content);
        content.GetComponent<IConPackContent>()!.SetData(row);
    }
}
