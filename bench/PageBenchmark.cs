using Proj_pavik;

namespace Pavik.Bench;

/// <summary>Measures a page as players open it: 40 rewards, a ship whose engines burn, and the button that glows.</summary>
internal static class PageBenchmark
{
    private const int RewardCount = 40;
    private const int FramesUntilIdle = 60;

    public static Action PrepareFirstOpening() => CreateOpeningAction(StartGameAtHome());

    public static Action PrepareOpening()
    {
        var game = StartGameAtHome();
        var page = AddPage();
        game.RunIdleFrames(FramesUntilIdle);
        page.Destroy();
        game.RunIdleFrames(FramesUntilIdle);
        return CreateOpeningAction(game);
    }

    /// <summary>
    /// Measures the page at rest, in an empty scene, so that no other objects take time.
    /// The player gets no experience meanwhile, because that allocates memory every few seconds.
    /// </summary>
    public static Action PrepareIdle()
    {
        var game = StartGameAtHome();
        Runtime.Current.Scenes.OpenEmptyScene("Empty");
        FerroxEntry.GetModule<UIModule>().CloseAllNow();
        AddPage();
        game.RunIdleFrames(FramesUntilIdle);
        CountdownControl.I.RemoveCDData(MyGlobalEventType.CD_MilitaryAddExpTime);
        return () => game.RunIdleFrames(1);
    }

    // Waits at home until nothing else opens any more.
    private static HeadlessGame StartGameAtHome()
    {
        var game = new HeadlessGame();
        game.RunIdleFrames(FramesUntilIdle);
        return game;
    }

    // Opens the page in the first frame that is timed.
    private static Action CreateOpeningAction(HeadlessGame game)
    {
        SceneObject? page = null;
        return () =>
        {
            page ??= AddPage();
            game.RunIdleFrames(1);
        };
    }

    private static SceneObject AddPage()
    {
        var page = AddObject("Page", FerroxEntry.GetModule<UIModule>()._GetUINode(nameof(EUINode.UIWindow))!, new Vector2(FrameData.Width, FrameData.Height));
        page.AddComponent<KitWindowAnimation>();
        AddObject("Ship", page.Transform, new Vector2(640)).AddComponent<LargeDrawing>().Show("Ships/Lamplighter");
        PackedAssets.Load<SceneObject>("UI/Kit/Button")!.Clone(page.Transform).GetComponent<KitButton>()!.UnlockAndSetLook(ButtonLook.Go);

        var list = AddObject("List", page.Transform, new Vector2(1000, 1500));
        list.AddComponent<ScrollView>().Content = AddObject("Content", list.Transform, Vector2.Zero).RectTransform;
        var rewards = list.AddComponent<RewardScrollViewUI>();
        rewards.rowCount = RewardCount / 5;
        rewards.columnCount = 5;
        rewards.itemWidth = 160;
        rewards.itemHeight = 160;
        rewards.spacingX = 20;
        rewards.InitScrollView([.. STRItemDictionary.GetParamList().Take(RewardCount).Select(static row => new UserItemData(row.id, 1))], showCount: true, 0);
        return page;
    }

    private static SceneObject AddObject(string name, Transform parent, Vector2 size)
    {
        var added = new SceneObject(name, parent, hasRect: true) { Layer = parent.SceneObject.Layer };
        added.RectTransform.SizeDelta = size;
        return added;
    }
}
