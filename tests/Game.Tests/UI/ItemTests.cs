/*
 * Checks how BaseItem binds to a scene object, clones a template, fills lists of cells and loads
 * sprites, using the empty subclass SampleItem. Templates are written as markup and built by
 * TestBundle. Instantiate makes its own copy under a parent, while CreateBoundItem binds an item
 * to a clone that is already there. The GameRun supplies the frames that delayed work needs and
 * collects logged errors, which some tests expect and others rule out.
 */
namespace Pavik.Game.Tests;

public sealed class ItemTests : IDisposable
{
    private readonly GameRun game = GameRun.CreateWithContent();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A plain object has no outlets to bind to. After the exception, isInstance must still be
    /// false, so that a failed item doesn't pass for a bound one.
    /// </summary>
    [Fact]
    public void AnItemWithoutOutletsIsNotBound()
    {
        var item = new SampleItem();
        Assert.Throws<FerroxException>(() => item.InstantiateNoNewItem(new SceneObject("bare")));
        Assert.False(item.isInstance);
    }

    [Fact]
    public void AnItemClonesItsTemplateAndDestroysTheCloneOnDispose()
    {
        var template = TestBundle.CreateObject("""
            <Object Name="Cell" Rect="size=50x50"> <Object Name="Icon" Outlet="icon" Rect="center"> <Image/> </Object> </Object>
            """);
        var list = new SceneObject("list", hasRect: true);
        var item = new SampleItem();
        item.Instantiate(template.GetComponent<IUIoutlet>()!, list.Transform);
        Assert.NotSame(template, item.gameObject);
        // Get finds objects by outlet name ("icon") and Find by object name ("Icon"); here both
        // lead to the same object in the clone.
        Assert.Same(item.transform.Find("Icon"), item.Get("icon").Transform);
        Assert.Same(item.Get<Image>("icon"), item.GetComponen<Image>("Icon"));
        item.HideAllObject();
        Assert.False(item.Get("icon").IsVisible());
        item.ShowObject(item.Get("icon"));
        Assert.True(item.Get("icon").IsVisible());
        // A wrong path gives null and one logged error, not an exception.
        Assert.Null(item.GetComponen<Image>("Nowhere", list));
        Assert.EndsWith("父对象[list],子路径[Nowhere]下未找到[Image]类型的对象", Assert.Single(game.Errors));
        item.Dispose();
        // Gives the destruction a frame to take effect before the children are counted.
        game.RunFrames();
        Assert.Equal(0, list.Transform.ChildCount);
    }

    /// <summary>
    /// Three cells get two entries, so the third is hidden. Then they get four: the three cells are
    /// refreshed with 3, 4 and 5, the hidden one appears again, and only 6 goes to the callback for
    /// new cells.
    /// </summary>
    [Fact]
    public void AListShowsAsManyItemsAsThereAreData()
    {
        var shown = new List<string>();
        var items = Enumerable.Range(0, 3).Select(_ => new SampleItem()).ToList();
        var template = TestBundle.CreateObject("""<Object Name="Cell"> <Object Outlet="icon"/> </Object>""");
        items.ForEach(item => item.Instantiate(template, template.Transform));
        UIUtils.RefreshList(items, [1, 2], (_, number) => shown.Add("refreshed " + number), number => shown.Add("created " + number));
        Assert.Equal([true, true, false], items.Select(static item => item.gameObject.ActiveSelf));
        UIUtils.RefreshList(items, [3, 4, 5, 6], (_, number) => shown.Add("refreshed " + number), number => shown.Add("created " + number));
        Assert.True(items[2].gameObject.ActiveSelf);
        Assert.Equal(["refreshed 1", "refreshed 2", "refreshed 3", "refreshed 4", "refreshed 5", "created 6"], shown);
    }

    /// <summary>
    /// Each string is a list of characters, one per cell. Shorter lists must keep the spare cells
    /// hidden instead of destroying them.
    /// </summary>
    [Fact]
    public void AListReusesItsCellsForNewEntries()
    {
        var window = CreateBoundItem("""
            <Object Name="Window"> <Object Name="List" Outlet="list"> <ScrollView Content="Content"/> <Object Name="Content" Rect="center"/>
              <Object Name="Cell" OwnOutlets="true" Active="false"> <Object Name="Icon" Outlet="icon"/> </Object> </Object> </Object>
            """);
        var cells = window.Cells<SampleItem>("list");
        var content = window.Get("list").Transform.Find("Content")!;
        foreach (var entries in (string[])["abc", "d", "", "ef"])
        {
            // Cells is called again on purpose: it must hand out the same list as before, since
            // the next check reads the first one.
            window.Cells<SampleItem>("list").Show(entries, static (cell, entry) => cell.gameObject.Name = $"{entry}");
            Assert.Equal(entries, string.Concat(cells.Select(static cell => cell.gameObject.Name)));
            // The three cells made for "abc" stay children of the content, but only the active
            // ones are counted as outlets: 3, 1, 0 and 2.
            Assert.Equal((3, entries.Length), (content.ChildCount, content.SceneObject.GetComponentsInChildren<UIOutlet>().Count));
        }

        // If a new list is shown while the entries of the last list still appear one by one, only the new list stays.
        window.Run(cells.ShowOnePerFrame("ghi", static (cell, entry) => cell.gameObject.Name = $"{entry}"));
        cells.Show("j", static (cell, entry) => cell.gameObject.Name = $"{entry}");
        game.RunFrames(5);
        Assert.Equal("j", Assert.Single(cells).gameObject.Name);

        var last = cells[0];
        // The list belongs to the window, so disposing the window must dispose its cells too.
        window.Dispose();
        Assert.True(last.m_isDispose);
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// The three cases lack the list's outlet, the cell to copy, and the wanted component on the
    /// cell. Each message has to name the missing part, so that the template's writer can find it.
    /// </summary>
    [Theory]
    [InlineData("""<Object Outlet="other"/>""", "SampleItem cannot list Image: its template has no Outlet=\"list\".")]
    [InlineData(
        """<Object Name="List" Outlet="list"/>""",
        "The list 'List' has no cell to copy. Its template needs one for Image, the last in the list, with Active=\"false\".")]
    [InlineData("""<Object Name="List" Outlet="list"> <Object Name="Cell"/> </Object>""", "The cell 'Cell' has no Image.")]
    public void AListReportsMissingPartsOfItsTemplate(string list, string mistake)
        => Assert.Equal(
            mistake,
            Assert.Throws<FerroxException>(() => CreateBoundItem($"<Object> {list} </Object>").Cells<Image>("list").Show("a", static (_, _) => { })).Message);

    /// <summary>
    /// Without the new resource loading, SetSprite only logs an error. After the switch, two
    /// requests follow each other at once and the later one must win, whichever finishes loading
    /// first.
    /// </summary>
    [Fact]
    public void AnItemShowsItsLatestSpriteInPackageMode()
    {
        var item = new SampleItem();
        var image = new SceneObject("image", hasRect: true).AddComponent<Image>();
        item.SetSprite(image, "Star", "Battle");
        Assert.EndsWith("仅支持新资源加载", Assert.Single(game.Errors));

        AppSetting.UseNewRes = true;
        AppSetting.MineGameName = BundleManifest.BundleName;
        FerroxEntry.GetModule<YOResourcesModule>().Init([PackagePlayMode.Simulated, TeamType.Team3]);
        item.SetSprite(image, "Star", "Battle");
        item.SetSprite(image, "Panel", "Common");
        game.RunFrames(10);
        Assert.Equal("Panel", image.Sprite?.Name);
        // Releasing the loaded resources must not take away the sprite that is still shown.
        item.ReleaseDynamicResLoad();
        Assert.NotNull(image.Sprite);
    }

    /// <summary>
    /// The clone becomes the item's own object and gets no parent.
    /// </summary>
    private static SampleItem CreateBoundItem(string template)
    {
        var item = new SampleItem();
        item.InstantiateNoNewItem(TestBundle.CreateObject(template).Clone());
        return item;
    }

    private sealed class SampleItem : BaseItem;
}
