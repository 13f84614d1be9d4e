/*
 * Checks how code finds objects and components by the names set in outlets, and how list items are
 * built on that. OutletObjects looks names up on a panel, ModelOutlet does so for the nodes of a
 * model, and BaseItem works on a copy of a template. Make supplies the objects: it writes XML into
 * a bundle and clones what it loads. GameRun collects the log, since a failed lookup often shows
 * only as null and a logged line.
 */
namespace Pavik.Game.Tests;

public sealed class OutletTests : IDisposable
{
    private readonly GameRun run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void OutletsAreFoundByName()
    {
        // The outlet's name "words" differs from the object's name "Label", so the lookup can't
        // succeed by object name.
        var panel = Make("""<Object Name="Panel" Rect="stretch"> <Object Name="Label" Outlet="words" Rect="top"> <Text/> </Object> </Object>""");
        var outlets = new OutletObjects(panel);
        Assert.Equal("Label", outlets.GetGameObject("words")!.Name);
        Assert.NotNull(outlets.GetComponen<Text>("words"));
        // The outlet exists but has no Image: null, without a warning.
        Assert.Null(outlets.GetComponen<Image>("words"));
        Assert.Empty(Warnings());

        Assert.Null(outlets.GetComponen<Text>("nowhere"));
        // After Dispose the panel is forgotten, so the lookup fails and its warning has an empty
        // name, as with a null panel.
        outlets.Dispose();
        Assert.Null(outlets.GetGameObject("words"));
        Assert.Null(new OutletObjects(null).GetGameObject("words"));
        // A missing Outlet component is reported on construction already, before any lookup.
        _ = new OutletObjects(new SceneObject("bare"));
        Assert.Equal(
            ["在[Panel]未找到GameObject对象,请在UIOutlet中设置:nowhere", "在[]未找到GameObject对象,请在UIOutlet中设置:words", "在[]未找到GameObject对象,请在UIOutlet中设置:words", "[bare]对象未挂载Outlet组件"],
            Warnings());
    }

    [Fact]
    public void ModelsKnowTheirNodes()
    {
        var model = Make("""<Object Name="Ship"> <ModelOutlet> <OutletInfos NodeName="gun" transform="Gun"/> </ModelOutlet> <Object Name="Gun"> <SpriteRenderer/> </Object> </Object>""")
            .GetComponent<ModelOutlet>()!;
        Assert.Equal("Gun", model.GetNode("gun")!.Name);
        Assert.NotNull(model.GetComponent<SpriteRenderer>("gun"));
        Assert.Null(model.GetComponent<SpriteRenderer>("engine"));
    }

    [Fact]
    public void AnItemWithoutOutletsIsNotBound()
    {
        var item = new SampleItem();
        Assert.Throws<FerroxException>(() => item.InstantiateNoNewItem(new SceneObject("bare")));
        // A failed binding must not leave the item marked as ready.
        Assert.False(item.isInstance);
    }

    [Fact]
    public void AnItemIsACopyThatGoesWithIt()
    {
        var template = Make("""<Object Name="Cell" Rect="size=50x50"> <Object Name="Icon" Outlet="icon" Rect="center"> <Image/> </Object> </Object>""");
        var list = new SceneObject("list", hasRect: true);
        var item = new SampleItem();
        item.Instantiate(template.GetComponent<IUIoutlet>()!, list.Transform);
        Assert.NotSame(template, item.gameObject);
        // The outlet name "icon" and the child path "Icon" must lead to the same object inside the
        // copy, not in the template.
        Assert.Same(item.transform.Find("Icon"), item.Get("icon").Transform);
        Assert.Same(item.Get<Image>("icon"), item.GetComponen<Image>("Icon"));
        item.HideAllObject();
        Assert.False(item.Get("icon").IsVisible());
        item.ShowObject(item.Get("icon"));
        Assert.True(item.Get("icon").IsVisible());
        // The path is searched below the given parent, and list has no such child: the result is
        // null and the error names parent, path and type.
        Assert.Null(item.GetComponen<Image>("Nowhere", list));
        Assert.EndsWith("父对象[list],子路径[Nowhere]下未找到[Image]类型的对象", Assert.Single(run.Errors));
        item.Dispose();
        // The object leaves the list only with the next frame, so the count can't be checked
        // directly after Dispose.
        run.Frame();
        Assert.Equal(0, list.Transform.ChildCount);
    }

    [Fact]
    public void AListShowsAsManyItemsAsThereAreData()
    {
        var shown = new List<string>();
        var items = Enumerable.Range(0, 3).Select(_ => new SampleItem()).ToList();
        var template = Make("""<Object Name="Cell"> <Object Outlet="icon"/> </Object>""");
        items.ForEach(item => item.Instantiate(template, template.Transform));
        // Three items for two numbers: the first two are refreshed and the third is hidden, not
        // destroyed.
        UIUtils.RefreshList(items, [1, 2], (_, number) => shown.Add("refreshed " + number), number => shown.Add("created " + number));
        Assert.Equal([true, true, false], items.Select(static item => item.gameObject.ActiveSelf));
        // With four numbers the hidden item is shown and refreshed again, and only the fourth
        // number needs the callback that creates.
        UIUtils.RefreshList(items, [3, 4, 5, 6], (_, number) => shown.Add("refreshed " + number), number => shown.Add("created " + number));
        Assert.True(items[2].gameObject.ActiveSelf);
        Assert.Equal(["refreshed 1", "refreshed 2", "refreshed 3", "refreshed 4", "refreshed 5", "created 6"], shown);
    }

    private static SceneObject Make(string xml)
    {
        TestBundle.WriteTemplate("sample", xml);
        var bundle = Bundle.Open("sample.prefab" + AppSetting.ExtName)!;
        var made = bundle.Load<SceneObject>("sample")!.Clone();
        // The clone is made before the bundle is unloaded and is used afterwards, so it must not
        // depend on the open bundle.
        bundle.Unload();
        return made;
    }

    /// <summary>
    /// Cuts each line after its first "]", which ends the log's prefix; the later brackets belong
    /// to the message and stay.
    /// </summary>
    private IEnumerable<string> Warnings() => run.Logged.Where(static line => line.Contains("Outlet")).Select(static line => line[(line.IndexOf(']') + 1)..]);

    private sealed class SampleItem : BaseItem;
}
