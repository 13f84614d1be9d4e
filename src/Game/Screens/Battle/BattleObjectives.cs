namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows what the player has to do for the stars of the mission, and which items an event has asked the player to collect.</summary>
internal sealed class BattleObjectives
{
    private const int MaxObjectives = 3;

    private readonly EvaluateTip[] stars;
    private readonly List<EvaluateTip> objectiveViews;
    private readonly List<UserItemData> requestedItems;
    private readonly int[] displayedItemCounts = [-1, -1, -1];

    public BattleObjectives(UIObject window)
    {
        // The outlets are numbered from right to left, and the first condition stands on the left.
        stars = [window.Get<EvaluateTip>("Tip3"), window.Get<EvaluateTip>("Tip2"), window.Get<EvaluateTip>("Tip1")];
        objectiveViews = window.Get("CollectItem").GetComponentsInChildren<EvaluateTip>(includeInactive: true);
        requestedItems = BattleDropControl.I.TargetModels() == StageConstData.ModelID ? ExploreSystemControl.EventOnGoingCtrl.GetCollectItems() : [];
        for (var i = 0; i < stars.Length; i++)
        {
            var condition = StageDataManager.EvaluateInfos.ElementAtOrDefault(i);
            Show(stars[i], condition?.GetIcon());
        }

        for (var i = 0; i < Math.Min(objectiveViews.Count, MaxObjectives); i++)
            Show(objectiveViews[i], i < requestedItems.Count ? GetItemSpriteName(requestedItems[i].ID) : null);
    }

    public void Refresh()
    {
        // After the ship's death, the stars stay as they are, so that the result of the lost battle doesn't light one.
        if (StageDataManager.RuntimePlayer?.IsDie() == true)
            return;
        var conditions = StageDataManager.EvaluateInfos;
        for (var i = 0; i < Math.Min(conditions.Count, stars.Length); i++)
        {
            var value = EvaluateInfo.GetCurValue(conditions[i].type);
            if (value == displayedItemCounts[i])
                continue;
            displayedItemCounts[i] = value;
            stars[i].SetText(conditions[i].GetText());
            stars[i].SetCompleteState(conditions[i].GetCompleteState());
        }

        for (var i = 0; i < Math.Min(Math.Min(requestedItems.Count, objectiveViews.Count), MaxObjectives); i++)
        {
            var item = requestedItems[i];
            var count = BattleDropControl.I.GetDropItemNum(item.ID) + UserItemControl.I.GetItemNum(item.ID);
            objectiveViews[i].SetText(count, item.Num);
            objectiveViews[i].SetCompleteState(count >= item.Num);
        }
    }

    private static void Show(EvaluateTip tip, string? sprite)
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
