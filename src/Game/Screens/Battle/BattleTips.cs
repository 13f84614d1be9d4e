namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows what the player has to do for the stars of the mission, and which items an event has asked the player to collect.</summary>
internal sealed class BattleTips
{
    private const int MostItems = 3;

    private readonly EvaluateTip[] stars;
    private readonly List<EvaluateTip> quests;
    private readonly List<UserItemData> questItems;
    private readonly int[] shownValues = [-1, -1, -1];

    public BattleTips(UIObject window)
    {
        // The outlets are numbered from right to left, and the first condition stands on the left.
        stars = [window.Get<EvaluateTip>("Tip3"), window.Get<EvaluateTip>("Tip2"), window.Get<EvaluateTip>("Tip1")];
        quests = window.Get("CollectItem").GetComponentsInChildren<EvaluateTip>(includeInactive: true);
        questItems = BattleDropControl.I.TargetModels() == StageConstData.ModelID ? ExploreSystemControl.EventOnGoingCtrl.GetCollectItems() : [];
        for (var i = 0; i < stars.Length; i++)
        {
            var condition = StageDataManager.EvaluateInfos.ElementAtOrDefault(i);
            Show(stars[i], condition?.GetIcon());
        }

        for (var i = 0; i < Math.Min(quests.Count, MostItems); i++)
            Show(quests[i], i < questItems.Count ? FindSprite(questItems[i].ID) : null);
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
            if (value == shownValues[i])
                continue;
            shownValues[i] = value;
            stars[i].SetText(conditions[i].GetText());
            stars[i].SetCompleteState(conditions[i].GetCompleteState());
        }

        for (var i = 0; i < Math.Min(Math.Min(questItems.Count, quests.Count), MostItems); i++)
        {
            var item = questItems[i];
            var count = BattleDropControl.I.GetDropItemNum(item.ID) + UserItemControl.I.GetItemNum(item.ID);
            quests[i].SetText(count, item.Num);
            quests[i].SetCompleteState(count >= item.Num);
        }
    }

    private static void Show(EvaluateTip tip, string? sprite)
    {
        tip.SceneObject.SetActive(sprite is not null);
        if (sprite is not null)
            tip.SetSprite(sprite);
    }

    private static string? FindSprite(int itemId)
    {
        if (STRItemDictionary.QueryObject(itemId))
            return STRItemDictionary.GetParam(itemId)!.Sprite;
        Utils_Log.LogError($"{itemId} 不存在");
        return null;
    }
}
