using Proj_pavik;

namespace Pavik.Bench;

/// <summary>Measures a page as players open it: 40 rewards, a ship whose engines burn, and the button that glows.</summary>
internal static class PageMeasurement
{
    private const int Rewards = 40;
    private const int FramesUntilIdle = 60;

    public static Action PrepareFirstOpening() => Open(StartGameAtHome());

    public static Action PrepareOpening()
    {
        var game = StartGameAtHome();
        var page = Add();
        game.Rest(FramesUntilIdle);
        page.Destroy();
        game.Rest(FramesUntilIdle);
        return Open(game);
    }

    /// <summary>
    /// Measures the page at rest, in an empty scene, so that no other objects take time.
    /// The player gets no experience meanwhile, because that allocates memory every few seconds.
    /// </summary>
    public static Action PrepareIdle()
    {
        var game = StartGameAtHome();
        Runtime.Current.Scenes.Open("Empty");
        FerroxEntry.GetModule<UIModule>().CloseAllNow();
        Add();
        game.Rest(FramesUntilIdle);
        CountdownControl.I.RemoveCDData(MyGlobalEventType.CD_MilitaryAddExpTime);
        return () => game.Rest(1);
    }

    // Waits at home until nothing else opens any more.
    private static HeadlessGame StartGameAtHome()
    {
        var game = new HeadlessGame();
        game.Rest(FramesUntilIdle);
        return game;
    }

    // Opens the page in the first frame that is timed.
    private static Action Open(HeadlessGame game)
    {
        SceneObject? page = null;
        return () =>
        {
            page ??= Add();
            game.Rest(1);
        };
    }

    private static SceneObject Add()
    {
        var page = Add("Page", FerroxEntry.GetModule<UIModule>()._GetUINode(nameof(EUINode.UIWindow))!, new Vector2(FrameData.Width, FrameData.Height));
        page.AddComponent<KitMotion>();
        Add("Ship", page.Transform, new Vector2(640)).AddComponent<LargeDrawing>().Show("Ships/Lamplighter");
        PackedAssets.Load<SceneObject>("UI/Kit/Button")!.Clone(page.Transform).GetComponent<KitButton>()!.Show(ButtonLook.Go);

        var list = Add("List", page.Transform, new Vector2(1000, 1500));
        list.AddComponent<ScrollView>().Content = Add("Content", list.Transform, Vector2.Zero).RectTransform;
        var rewards = list.AddComponent<RewardScrollViewUI>();
        rewards.rowCount = Rewards / 5;
        rewards.columnCount = 5;
        rewards.itemWidth = 160;
        rewards.itemHeight = 160;
        rewards.spacingX = 20;
        rewards.InitScrollView([.. STRItemDictionary.GetParamList().Take(Rewards).Select(static row => new UserItemData(row.id, 1))], showCount: true, 0);
        return page;
    }

    private static SceneObject Add(string name, Transform parent, Vector2 size)
    {
        var added = new SceneObject(name, parent, hasRect: true) { Layer = parent.SceneObject.Layer };
        added.RectTransform.SizeDelta = size;
        return added;
    }
}
