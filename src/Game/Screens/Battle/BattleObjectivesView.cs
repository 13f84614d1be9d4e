namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows what the player has to do for the stars of the mission, and which items an event has asked the player to collect.</summary>
internal sealed class BattleObjectivesView
{
    private const int MaxRequestedItems = 3;

    private readonly EvaluateTip[] starTips;
    private readonly List<EvaluateTip> requestedItemViews;
    private readonly List<UserItemData> requestedItems;
    private readonly int[] displayedStarValues = [-1, -1, -1];

    public BattleObjectivesView(UIObject window)
    {
        // The outlets are numbered from right to left, and the first condition stands on the left.
        starTips = [window.Get<EvaluateTip>("Tip3"), window.Get<EvaluateTip>("Tip2"), window.Get<EvaluateTip>("Tip1")];
        requestedItemViews = window.Get("CollectItem").GetComponentsInChildren<EvaluateTip>(includeInactive: true);
        requestedItems = BattleDropControl.I.TargetModels() == StageConstData.ModelID ? ExploreSystemControl.EventOnGoingCtrl.GetCollectItems() : [];
        for (var i = 0; i < starTips.Length; i++)
        {
            var condition = StageDataManager.EvaluateInfos.ElementAtOrDefault(i);
            SetTipSprite(starTips[i], condition?.GetIcon());
        }

        for (var i = 0; i < Math.Min(requestedItemViews.Count, MaxRequestedItems); i++)
            SetTipSprite(requestedItemViews[i], i < requestedItems.Count ? GetItemSpriteName(requestedItems[i].ID) : null);
    }

    public void Refresh()
    {
        // After the ship's death, the stars stay as they are, so that the result of the lost battle doesn't light one.
        if (StageDataManager.RuntimePlayer?.IsDie() == true)
            return;
        var conditions = StageDataManager.EvaluateInfos;
        for (var i = 0; i < Math.Min(conditions.Count, starTips.Length); i++)
        {
            var value = EvaluateInfo.GetCurValue(conditions[i].type);
            if (value == displayedStarValues[i])
                continue;
            displayedStarValues[i] = value;
            starTips[i].SetText(conditions[i].GetText());
            starTips[i].SetCompleteState(conditions[i].GetCompleteState());
        }

        for (var i = 0; i < Math.Min(Math.Min(requestedItems.Count, requestedItemViews.Count), MaxRequestedItems); i++)
        {
            var item = requestedItems[i];
            var count = BattleDropControl.I.GetDropItemNum(item.ID) + UserItemControl.I.GetItemNum(item.ID);
            requestedItemViews[i].SetText(count, item.Num);
            requestedItemViews[i].SetCompleteState(count >= item.Num);
        }
    }

    private static void SetTipSprite(EvaluateTip tip, string? sprite)
    {
        tip.SceneObject.SetActive(sprite is not null);
        if (sprite is not null)
            tip.SetSprite(sprite);
    }

    private static string? GetItemSpriteName(int itemId)
    {
        if (STRItemDictionary.QueryObject(itemId))
            return STRItemDictionary.GetParam(itemId)!.Sprite;
        Utils_Log.LogError($"{itemId} 不存在");
        return null;
    }
}
